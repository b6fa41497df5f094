/*
 * Runs an assessment from draft to completion. A draft collects questions and a duration, is
 * published at once or scheduled for later, and is finally completed; one held offline skips the
 * draft and starts out published. Changes go through find or draft, which check the role, and the
 * outcome is announced to the classroom. Scheduled assessments open through a timer or when
 * somebody asks for a list, so the classroom lists call openScheduled before they filter by
 * status.
 */
import type { Call } from '../kernel/call'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { assessments, type Assessment } from '../seed/assessments'
import { findAssessment, isOpen, openScheduled, tellAssessment, viewAssessment } from '../shared/assessment'
import { enterClassroom } from '../shared/classroom'
import { exportQuestions, importQuestions, questionFrom } from '../shared/questions'

const writers = ['ADMIN', 'BROADCASTER']
const staff = [...writers, 'ANALYST']

/**
 * Latest first. Comparing as text is enough because ISO times sort in order of time.
 */
const newest = (a: Assessment, b: Assessment) => b.time.localeCompare(a.time)

const find = (call: Call, classroom: number, id: number, roles = writers) =>
  findAssessment(call, classroom, id, ...roles)

/**
 * Guards the routes that edit questions, set the duration or publish, so none of them can touch an
 * assessment that students may have seen.
 */
function draft(call: Call, classroom: number, id: number): Assessment {
  const assessment = find(call, classroom, id)
  return assessment.status === 'draft' ? assessment : refuse(400, 'Assessment is already published')
}

/**
 * The given fields are spread last and so override the defaults, which is how an offline
 * assessment gets its status and total score.
 */
function make(call: Call, channelID: number, fields: Partial<Assessment>): Assessment {
  enterClassroom(call, channelID, ...writers)
  const { world, user } = call
  const title = call.text('title')
  // A title of 65 characters passes, one of 66 is refused.
  if (title.length > 65) refuse(400, 'The title is too long')
  return assessments(world).add({
    id: world.newId(),
    channelID,
    createdBy: user.id,
    title,
    time: world.time(),
    pTime: null,
    duration: 0,
    type: Number(call.field('type')) ? 1 : 0,
    external: false,
    status: 'draft',
    questions: [],
    participants: [],
    ...fields,
  })
}

/** Tells everybody and answers. */
function changed({ world, user }: Call, assessment: Assessment) {
  tellAssessment(world, assessment)
  return viewAssessment(world, assessment, user)
}

/**
 * Missing or blank text becomes 0 and is refused along with fractions, so "600" passes but "1.5"
 * doesn't.
 */
const seconds = (text: string | null) => {
  const duration = Number(text)
  return Number.isInteger(duration) && duration > 0 ? duration : refuse(400, 'Wrong duration')
}

/**
 * The final "Z" is cut off for storage, so code that parses the time has to add it again.
 */
const moment = (call: Call) => call.when(call.text('pTime')).toISOString().slice(0, -1)

service('classroom-service', {
  'GET /v1/classroom/:classroom/questionaires/:index/:size': (call, { classroom, ...at }) => {
    enterClassroom(call, classroom, ...staff)
    // Has to run before the filter, or an assessment whose time has come would still be listed
    // under its old status.
    openScheduled(call.world)
    // Without a status in the query this is null, which matches no row, and the page comes back
    // empty.
    const wanted = call.query.get('status')
    const rows = assessments(call.world).where((row) => row.channelID === classroom && row.status === wanted)
    return page(rows.toSorted(newest), at, (row) => viewAssessment(call.world, row, call.user))
  },
  'GET /v1/classroom/:classroom/questionaires/students/:index/:size': (call, { classroom, ...at }) => {
    enterClassroom(call, classroom)
    openScheduled(call.world)
    const rows = assessments(call.world).where((row) => row.channelID === classroom && isOpen(row))
    return page(rows.toSorted(newest), at, (row) => viewAssessment(call.world, row, call.user))
  },
  'GET /v2/my-questionaire/:index/:size': ({ world, user }, at) => {
    // Covers the user's own assessments across classrooms and leaves out those held offline.
    const own = assessments(world).where(({ external, createdBy }) => !external && createdBy === user.id)
    return page(own.toSorted(newest), at, (row) => viewAssessment(world, row, user))
  },

  'POST /v1/classroom/:classroom/questionaire/draft': (call, { classroom }) =>
    changed(call, make(call, classroom, { duration: seconds(call.text('duration')) })),
  'POST /v1/classroom/:classroom/questionaire/external': (call, { classroom }) => {
    const totalScore = Number(call.field('totalScore'))
    if (!Number.isInteger(totalScore) || totalScore < 1) refuse(400, 'Wrong score')
    // The time is read before make adds anything, so a wrong one creates no assessment.
    const held = { external: true, status: 'publish', totalScore, pTime: moment(call) } as const
    return changed(call, make(call, classroom, held))
  },
  'POST /v1/classroom/:classroom/questionaire/import': (call, { classroom }) => {
    // Called for its role check; the questions are only returned here and not put into an
    // assessment.
    enterClassroom(call, classroom, ...writers)
    return importQuestions(call)
  },
  'POST /v1/classroom/:classroom/questionaire/:id/draft/question': (call, { classroom, id }) => {
    const assessment = draft(call, classroom, id)
    const question = questionFrom(call)
    assessment.questions.push(question)
    tellAssessment(call.world, assessment)
    return question
  },
  'PUT /v1/classroom/:classroom/questionaire/:id/draft/question/:question': (
    call,
    { classroom, id, question: wanted },
  ) => {
    const assessment = draft(call, classroom, id)
    const at = assessment.questions.findIndex(({ questionID }) => questionID === wanted)
    if (at < 0) refuse(404, 'Question not found')
    // The existing question is handed over as well, so questionFrom can build on it.
    const question = questionFrom(call, assessment.questions[at])
    // Written back to the same index, so the order of the questions stays.
    assessment.questions[at] = question
    tellAssessment(call.world, assessment)
    return question
  },
  'PUT /v1/classroom/:classroom/questionaire/:id/duration': (call, { classroom, id }) => {
    const assessment = draft(call, classroom, id)
    assessment.duration = seconds(call.query.get('duration'))
    return changed(call, assessment)
  },
  'PUT /v1/classroom/:classroom/questionaire/:id/draft/publish': (call, { classroom, id }) => {
    const assessment = draft(call, classroom, id)
    if (!assessment.questions.length) refuse(400, 'Questions are required')
    const { world } = call
    // Only a real true schedules; the text "true" would publish at once.
    const isLater = call.field('schedule') === true
    const pTime = isLater ? moment(call) : world.time()
    // Stored times lack a zone, and without the added "Z" they would be parsed as local time. The
    // result is in milliseconds, negative for the past.
    const wait = Date.parse(`${pTime}Z`) - world.now().getTime()
    // Allows a minute of delay: a time 30 seconds ago gives -30_000 and passes, 90 seconds ago is
    // refused.
    if (isLater && wait < -60_000) refuse(400, 'The time has passed')
    Object.assign(assessment, { pTime, status: isLater ? 'schedule' : 'publish' })
    // Timers can't wait longer than 24 days; by then somebody has asked.
    if (isLater && wait < 2 ** 31) setTimeout(() => openScheduled(world), wait + 100).unref()
    return changed(call, assessment)
  },
  'PUT /v1/classroom/:classroom/questionaire/:id/complete': (call, { classroom, id }) => {
    // Uses find instead of draft, because only a published assessment can be completed.
    const assessment = find(call, classroom, id)
    if (assessment.status !== 'publish') refuse(400, 'Assessment is not published')
    assessment.status = 'completed'
    return changed(call, assessment)
  },
  'DELETE /v1/users/:me/channel/:classroom/questionaire/:id': (call, { classroom, id }) => {
    const assessment = find(call, classroom, id)
    assessments(call.world).delete(id)
    // The assessment is still held in a variable, so it can be announced after it has left the
    // store.
    tellAssessment(call.world, assessment, true)
    return { message: 'Deleted successfully' }
  },
  'GET /v1/classroom/:classroom/questionaire/:id/excel': (call, { classroom, id }) =>
    exportQuestions(find(call, classroom, id, staff).questions),
})
