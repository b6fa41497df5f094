/*
 * Takes in what students answer, both for classroom assessments and for assessments inside a
 * course, and pages the staff through the participants. Either way attemptFrom turns the form into
 * one participation, with filesFrom collecting the uploads of written answers. A classroom attempt
 * is then kept in the assessment's own list and announced, while a course attempt goes to
 * keepAttempt and on to certify. Permission and repeat checks come before the form is read.
 */
import type { Call } from '../kernel/call'
import { fileRef } from '../kernel/chat'
import { needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courseAssessments, type Answer, type Participation, type Question } from '../seed/assessments'
import { courses } from '../seed/courses'
import {
  findAssessment,
  tellAssessment,
  tellParticipant,
  viewAssessment,
  viewParticipant,
} from '../shared/assessment'
import { certify } from '../shared/completion'
import { attemptOf, keepAttempt } from '../shared/learningPath'

/**
 * Counts up from 0 until an index has no file, so a gap ends the list: with [0] and [2] sent, only
 * [0] is taken.
 */
function filesFrom(call: Call, place: string): NonNullable<Answer['descriptiveAnswer']>['files'] {
  const found = []
  for (let at = 0; call.files.has(`${place}[${at}].file`); at++) {
    const upload = call.file(`${place}[${at}].file`)
    // A duration that is blank, zero or not a number becomes undefined.
    found.push({
      id: call.world.newId(),
      fileName: upload.name,
      contentType: upload.type,
      duration: Number(call.note(`${place}[${at}].duration`)) || undefined,
      fileAns: fileRef(call.world, upload, call.files.get(`${place}[${at}].thumbnail`)),
    })
  }
  return found
}

/** Reads what a student hands in: objective answers are scored at once, the others by the staff. */
function attemptFrom(call: Call, questions: readonly Question[]): Participation {
  // The questions only set how many answer slots are looked at. An answer is tied to its question
  // by questionID, so the slots may come in another order than the questions.
  const answers = questions.flatMap((_, at): Answer[] => {
    const place = `answers[${at}]`
    // An empty slot is skipped rather than ending the loop, so later answers still count.
    if (call.field(`${place}.questionID`) === undefined) return []
    const questionID = Number(call.text(`${place}.questionID`))
    const question =
      questions.find((one) => one.questionID === questionID) ?? refuse(400, 'Question not found')
    if (question.questionType === 'radio') {
      const answer = Number(call.text(`${place}.answer`))
      return [{ questionID, answer, score: answer === question.answer ? question.score : 0 }]
    }
    const strAns = call.note(`${place}.descriptiveAnswer.strAns`)
    const files = filesFrom(call, `${place}.descriptiveAnswer.files`)
    // Null means "not marked yet" and differs from a score of 0; it is what keeps the attempt open
    // for evaluation.
    return [{ questionID, descriptiveAnswer: { strAns, files }, score: null }]
  })
  // Unmarked answers add 0 for now: scores 2, 0 and null give 2 with evaluated false. With radio
  // answers alone, or no answers at all, the attempt counts as evaluated at once.
  return {
    user: call.user.id,
    time: call.world.time(),
    score: answers.reduce((sum, { score }) => sum + (score ?? 0), 0),
    evaluated: answers.every(({ score }) => score !== null),
    answers,
  }
}

service('classroom-service', {
  'GET /v1/users/:me/channel/:classroom/questionaire/:id/participants/:index/:size': (
    call,
    { classroom, id, index, size },
  ) => {
    const { participants } = findAssessment(call, classroom, id, 'ADMIN', 'BROADCASTER', 'ANALYST')
    return page(participants, { index, size }, (row) => viewParticipant(call.world, row))
  },
  'POST /v4/classroom/:classroom/questionaire/:id/participate': (call, { classroom, id }) => {
    const assessment = findAssessment(call, classroom, id, 'FOLLOWER')
    const { world, user } = call
    const before = assessment.participants.find((one) => one.user === user.id)
    // The times are compared as text, which works as long as both have the same ISO form.
    const mayAgain = before?.resubmit && before.resubmit > world.time()
    if (before && !mayAgain) refuse(400, 'Already participated')
    // A running extension also lets the student in after the assessment has been completed.
    if (assessment.status !== 'publish' && !mayAgain) refuse(400, 'Assessment is not open')
    // Built before the list is touched, so a refused answer leaves the earlier attempt in place.
    const attempt = attemptFrom(call, assessment.questions)
    // The new attempt replaces the old one and carries no resubmit time, so an extension is good
    // for one more try.
    assessment.participants = [...assessment.participants.filter((one) => one !== before), attempt]
    tellAssessment(world, assessment)
    tellParticipant(world, assessment, attempt)
    return viewAssessment(world, assessment, user)
  },
  'POST /v1/course/:course/lp/:module/assessment/:id/participate': (call, { course, id }) => {
    needRole(call, 'course', course, 'FOLLOWER')
    const { world, user } = call
    const { questions, ...item } = courseAssessments(world).need(id, 'Assessment not found')
    // Course assessments have no extension here: one stored attempt closes them for that student.
    if (attemptOf(world, id, user.id)) refuse(400, 'Already participated')
    const attempt = attemptFrom(call, questions)
    // Stored before certify is called, so that the attempt is already there when completion is
    // looked at.
    keepAttempt(world, id, attempt)
    certify(call, courses(world).need(course, 'Course not found'))
    const total = questions.reduce((sum, { score }) => sum + score, 0)
    return { ...item, questions, total, participated: true, result: viewParticipant(world, attempt) }
  },
})
