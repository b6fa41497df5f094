/*
 * Checks the rules for assessments that need no screen: what a student sees, when a list has to
 * change, whether durations and opening times are valid, and how files are counted. Most are
 * tables of input and expected result, where an empty string means that there is nothing to
 * complain about.
 */
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import type { QuestionRecord } from '@/records/assessment'
import type { AssessmentRecord } from '@/records/work'
import { isNewTo, mayBeOwn, studentState, type StudentState } from './lists/studentState'
import { DurationUnit, durationOf, tooShort, wrongDuration } from './publishing/duration'
import { wrongSchedule } from './publishing/schedule'

const result = (evaluated: boolean) => ({ user: { id: 1 }, evaluated, score: 7 })

// The evaluated flag decides between waiting and the result once the student has taken part.
// Offline assessments never open anything in these cases; a completed one shows its score in the
// text, such as 7 / 9.
test.each<[Partial<AssessmentRecord>, StudentState]>([
  [{ status: 'publish' }, { text: 'Start Test', opens: 'test' }],
  [{ status: 'completed' }, { text: 'Not Attended' }],
  [{ status: 'publish', participated: true }, { text: 'Please wait for evaluation' }],
  [
    { status: 'completed', participated: true, result: result(false) },
    { text: 'Please wait for evaluation' },
  ],
  [
    { status: 'completed', participated: true, result: result(true) },
    { text: 'View Result', opens: 'result' },
  ],
  [{ external: true, status: 'publish' }, { text: 'Please Wait for Evaluation' }],
  [{ external: true, status: 'completed', result: result(true), total: 9 }, { text: 'Score : 7 / 9' }],
])('to a student, %j is %j', (assessment, state) => {
  expect(studentState({ id: 1, ...assessment })).toEqual(state)
})

// One row of 5 March is loaded. While 30 exist, an assessment of 1 March may belong to a later
// page and isn't new; when the count is 1, every page is loaded and an unknown one is new whatever
// its day. Drafts stay out.
test.each<[string, Partial<AssessmentRecord>, number, boolean]>([
  ['one that has just opened', { status: 'publish', pTime: '2026-03-09T10:00:00' }, 30, true],
  ['one from a page not loaded yet', { status: 'publish', pTime: '2026-03-01T10:00:00' }, 30, false],
  [
    'an older one that was scheduled, with all pages loaded',
    { status: 'publish', time: '2026-03-01' },
    1,
    true,
  ],
  ['a draft', { status: 'draft', pTime: '2026-03-09T10:00:00' }, 1, false],
])('%s comes on top of the list: (%#)', (_, assessment, count, isNew) => {
  const rows = [{ id: 1, pTime: '2026-03-05T10:00:00' }]
  expect(isNewTo({ rows, count }, { id: 2, ...assessment })).toBe(isNew)
})

// An update is told apart by the number of participants: going from 2 to 3 means that somebody
// handed in, while an unchanged 2 points to scoring, which concerns only a student who took part.
// A changed status concerns everyone.
test.each<[string, Partial<AssessmentRecord>, Partial<AssessmentRecord>, boolean]>([
  ['my answers were scored', { participated: true, participants: 2 }, { participants: 2 }, true],
  ['somebody else has handed in', { participated: true, participants: 2 }, { participants: 3 }, false],
  ['others are scored before I begin', { participants: 2 }, { participants: 2 }, false],
  ['it was closed', { status: 'publish' }, { status: 'completed' }, true],
])('%s: the list is loaded again (%#)', (_, held, next, isOwn) => {
  expect(mayBeOwn({ id: 1, ...held }, { id: 1, ...next })).toBe(isOwn)
})

const { MINUTE, HOUR } = DurationUnit

// "05" passes here, unlike in the check against file lengths below.
test.each([
  ['1', ''],
  ['05', ''],
  ['00', 'Enter a valid duration'],
  ['', 'Enter a valid duration'],
  ['1.5', 'Enter a valid duration'],
])('the duration "%s" of a new assessment: "%s"', (typed, message) => {
  expect(wrongDuration({ typed, unit: HOUR })).toBe(message)
})

// The files last 120 seconds. One minute is too short, two minutes fit exactly, and one hour is
// plenty. "1.5" hours would be long enough but is refused for not being whole.
test.each([
  ['', MINUTE, 'Enter duration'],
  ['05', MINUTE, 'Enter a valid duration'],
  ['1.5', HOUR, 'Enter a valid duration'],
  ['1', MINUTE, 'Enter a valid duration'],
  ['2', MINUTE, ''],
  ['1', HOUR, ''],
])('"%s" (unit %i) for files of two minutes: "%s"', (typed, unit, message) => {
  expect(tooShort({ typed, unit }, 120)).toBe(message)
})

// 5400 seconds are an hour and a half, so they appear as 90 minutes; 3600 become 1 hour. Zero
// leaves the field empty.
test('a duration is shown in hours when they are whole', () => {
  expect([0, 1800, 3600, 5400].map(durationOf)).toEqual([
    { typed: '', unit: MINUTE },
    { typed: '30', unit: MINUTE },
    { typed: '1', unit: HOUR },
    { typed: '90', unit: MINUTE },
  ])
})

// The clock stands at 14:30:10, so 14:31 is still ahead by 50 seconds. The next day may start at
// 00:00, which shows that day and time are judged together.
test.each([
  ['', '', 'Select a date to make assessment public'],
  ['2026-03-05', '', 'Select a time to make assessment public'],
  ['2026-03-05', '14:29', 'Select a time after current time'],
  ['2026-03-05', '14:31', ''],
  ['2026-03-06', '00:00', ''],
])('to open on "%s" at "%s": "%s"', (day, time, message) => {
  expect(wrongSchedule(day, time, new Date('2026-03-05T14:30:10'))).toBe(message)
})

// Durations come as numbers, as text or not at all, and questions and options may have no file.
test('the files of an assessment are counted by question, and their lengths added up', () => {
  const file = (duration: unknown) => ({ fileName: '', fileID: '', contentType: '', duration }) as never
  const question = (questionFile: unknown, ...files: unknown[]) =>
    ({ questionFile, options: files.map((one) => ({ file: one })) }) as QuestionRecord
  const { getFileCount, getTotalFileDuration } = assessmentFunctions
  const questions = [question(file(30), null, file('10')), question(null), question(null, file(''))]
  // Three files are present but the count is 2, since the first question holds two of them. The
  // lengths 30 and "10" add up to 40, and an empty one adds nothing.
  expect([getFileCount({ questions }), getTotalFileDuration({ questions })]).toEqual([2, 40])
  // A missing length must not turn the sum into NaN.
  expect(getTotalFileDuration({ questions: [...questions, question(file(undefined))] })).toBe(40)
  expect([getFileCount({}), getTotalFileDuration({})]).toEqual([0, 0])
})
