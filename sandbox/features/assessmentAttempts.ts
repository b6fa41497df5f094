/*
 * Lets the staff settle results: mark written answers, enter or correct marks by hand, reopen an
 * attempt and print the list. Each route first gets the assessment through a role check, then
 * changes the participations held inside it. Scores from a request pass through scoreOf, which
 * keeps them between 0 and the most that can be reached. Changes to one participant end in
 * changed, which announces the new state and answers with it, so the fields must be set before it
 * is called.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import { assessments, totalOf, type Assessment, type Participation } from '../seed/assessments'
import { findAssessment, tellAssessment, tellParticipant, viewParticipant } from '../shared/assessment'
import { nameOf } from '../shared/people'

const writers = ['ADMIN', 'BROADCASTER']

/** Some addresses name the assessment alone. */
function find(call: Call, id: number, ...roles: string[]): Assessment {
  // The lookup by id only supplies the classroom; the role check happens in findAssessment below.
  // Without roles from the caller, the writers apply.
  const { channelID } = assessments(call.world).need(id, 'Assessment not found')
  return findAssessment(call, channelID, id, ...(roles.length ? roles : writers))
}

const participantOf = ({ participants }: Assessment, user: number): Participation =>
  participants.find((one) => one.user === user) ?? refuse(404, 'Participant not found')

/** A score comes as a number, or as the text that was typed. */
function scoreOf(value: unknown, most: number): number {
  // Accepts plain decimals with up to two places, such as "7" or "7.25", but not "07", "1e1" or
  // "-1". Empty text matches as well and counts as 0.
  const isText = typeof value === 'string' && /^((0|[1-9]\d*)(\.\d{1,2})?)?$/.test(value)
  // Anything else becomes -1, which the range check below refuses; a NaN fails that check too.
  const score = isText || typeof value === 'number' ? Number(value) : -1
  return score >= 0 && score <= most ? score : refuse(400, 'Wrong score')
}

/** Tells the staff, and the student whose result it is. */
function changed({ world }: Call, assessment: Assessment, participant: Participation) {
  tellParticipant(world, assessment, participant)
  tellAssessment(world, assessment)
  return viewParticipant(world, participant)
}

/**
 * Comes straight from the request body, so score and absent stay unknown until they are checked.
 */
interface Mark {
  userID?: number
  score?: unknown
  absent?: unknown
  notes?: string
}

/**
 * Being absent wins: the score is then 0 and whatever was typed isn't even checked. Otherwise it
 * has to lie between 0 and total.
 */
const marked = (user: number, { score, absent, notes }: Mark, total: number): Participation => ({
  user,
  score: absent === true ? 0 : scoreOf(score, total),
  evaluated: true,
  absent: absent === true,
  notes,
  answers: [],
})

service('classroom-service', {
  'POST /v1/users/:me/channel/:classroom/questionaire/:id/participants/:student/evaluate': (
    call,
    { classroom, id, student },
  ) => {
    const assessment = findAssessment(call, classroom, id, ...writers)
    const participant = participantOf(assessment, student)
    // Attempts made of radio answers only are evaluated when handed in, so they stop here as well.
    if (participant.evaluated) refuse(400, 'Already evaluated.')
    const scores = call.body as { questionID: number; score: unknown; notes?: string }[]
    // Works on copies, so a wrong score halfway through refuses the request with the participant
    // unchanged.
    const answers = participant.answers.map((answer) => {
      const given = scores.find(({ questionID }) => questionID === answer.questionID)
      const question = assessment.questions.find(({ questionID }) => questionID === answer.questionID)
      // Radio answers keep their automatic score, and a written answer that got no mark counts as
      // 0. After this no score is null, which the sum relies on.
      if (!given || !question || !answer.descriptiveAnswer) return { ...answer, score: answer.score ?? 0 }
      const descriptiveAnswer = { ...answer.descriptiveAnswer, notes: given.notes }
      return { ...answer, score: scoreOf(given.score, question.score), descriptiveAnswer }
    })
    // With a radio answer worth 2, a written one marked 3.5 and one left out, this gives 5.5.
    const score = answers.reduce((sum, one) => sum + one.score, 0)
    Object.assign(participant, { answers, score, evaluated: true })
    return changed(call, assessment, participant)
  },

  'POST /v1/questionaire/:id/participant': (call, { id }) => {
    const assessment = find(call, id)
    if (!assessment.external) refuse(400, 'Assessment is not offline')
    // The whole list is entered once; later corrections go through the route for a single
    // participant.
    if (assessment.participants.length) refuse(400, 'Marks are already added')
    // The list is assigned only after each row has passed, so one wrong student or score leaves
    // the assessment without marks. A row without a userID is looked up as 0.
    assessment.participants = (call.body as Mark[]).map(({ userID = 0, ...mark }) => {
      if (members(call.world).get('classroom', assessment.channelID, userID)?.role !== 'FOLLOWER')
        refuse(400, 'Not a student here')
      return marked(userID, mark, totalOf(assessment))
    })
    assessment.status = 'completed'
    tellAssessment(call.world, assessment)
    return assessment.participants.map((participant) => viewParticipant(call.world, participant))
  },
  'PUT /v2/questionaire/:id/participant/:student': (call, { id, student }) => {
    const assessment = find(call, id)
    const participant = participantOf(assessment, student)
    // Overwrites the fields that marked returns, the answers among them, and leaves other fields
    // of the participant as they are.
    Object.assign(participant, marked(student, call.body as Mark, totalOf(assessment)))
    return changed(call, assessment, participant)
  },
  'PUT /v1/questionaire/:id/participant/:student/extend/submition': (call, { id, student }) => {
    const assessment = find(call, id)
    const participant = participantOf(assessment, student)
    const until = call.when(call.text('resubmitTime'))
    if (until <= call.world.now()) refuse(400, 'The time has passed')
    // Times are stored without the final "Z", the same form as pTime.
    const resubmit = until.toISOString().slice(0, -1)
    // The participant stays in the list although the answers are wiped, because the participate
    // route looks for the resubmit time there. Clearing evaluated allows marking again.
    Object.assign(participant, { resubmit, answers: [], score: 0, evaluated: false, absent: false })
    return changed(call, assessment, participant)
  },
  'GET /v1/questionaire/:id/participants/pdf': (call, { id }) => {
    const assessment = find(call, id, ...writers, 'ANALYST')
    const total = totalOf(assessment)
    return pdfReport(
      assessment.title,
      assessment.participants.map(({ user, absent, evaluated, score }) => {
        // Absent is tested first, since an absent participant is also marked as evaluated with 0.
        // Others read "7/10", or "-" while marking is open.
        const state = absent ? 'Absent' : evaluated ? `${score}/${total}` : '-'
        return `${nameOf(call.world, user)}: ${state}`
      }),
    )
  },
})
