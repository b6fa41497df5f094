/*
 * Checks the pure helpers behind marking: the row of a participant, the validity of marks, which
 * answers need a score, when answers have changed, and the name of a report. Rows are flattened
 * into one line of text first, so that a case can state score, buttons and flags in a single
 * string.
 */
import type { AssessmentParticipantRecord, GivenAnswerRecord, QuestionRecord } from '@/records/assessment'
import type { ClassroomRoleName } from '@/records/classroom'
import { isAnsweredAnew, isToScore } from './givenAnswer'
import { firstWrong, noMark } from './marks'
import { participantRow } from './participantRow'
import { reportName } from './reportName'

const answers: GivenAnswerRecord[] = [{ questionID: 1, score: 4 }]
const resubmit = '2026-03-05T16:30:00'
const tutor: ClassroomRoleName = 'BROADCASTER'

/** The score, then the buttons; those in brackets can't be pressed. */
const shown = (row: ReturnType<typeof participantRow>) => {
  // Titles for the two buttons that carry none are added here; a button that is false stays false
  // and is dropped below.
  const buttons = [
    row.editScore && { title: 'Edit Score', ...row.editScore },
    row.answers,
    row.resubmission && { title: 'Allow to Resubmit', ...row.resubmission },
  ]
  // Joining turns an undefined score into an empty string, which is why some expected texts begin
  // with " | ".
  return [
    row.score,
    ...buttons.flatMap((one) => (one ? [one.disabled ? `(${one.title})` : one.title] : [])),
    ...(row.until ? ['until'] : []),
    ...(row.isMissing ? ['missing'] : []),
  ].join(' | ')
}

// The fourth case has no score but is evaluated, so the default of 0 gives "0/10". There the
// analyst may still open the result, while evaluating and allowing a new try are disabled. The
// answers are copied because the constant table makes them readonly.
test.each([
  [false, { answers, score: 4, evaluated: true }, tutor, '4/10 | View Result | Allow to Resubmit'],
  [false, { answers }, tutor, '- | Evaluate | Allow to Resubmit'],
  [false, { answers }, 'ANALYST', '- | (Evaluate) | (Allow to Resubmit)'],
  [false, { answers, evaluated: true }, 'ANALYST', '0/10 | View Result | (Allow to Resubmit)'],
  [false, { answers: [], resubmit }, tutor, ' | until | missing'],
  [false, { answers: [], absent: true }, tutor, ' | Allow to Resubmit'],
  [true, { answers: [], score: 7, evaluated: true }, tutor, '7 | Edit Score'],
  [true, { answers: [], absent: true }, 'ANALYST', ' | (Edit Score)'],
] as const)('a participant (%#)', (external, { ...participant }, role, text) =>
  expect(
    shown(
      participantRow({ external, total: 10 }, { ...participant, answers: [...participant.answers] }, role),
    ),
  ).toBe(text),
)

// An untouched mark goes in front of the typed ones, which shifts every expected position by one.
// For "0", "05", "101" the leading zero already fails, so typed position 1 is found at 2. Empty
// text passes, as do "12.5" and the full 100.
test.each([
  [['', '12.5', '100'], -1],
  [['0', '05', '101'], 1],
  [['0.5', '100.5'], 1],
  [['12.'], 0],
  [['.5'], 0],
  [['12.555'], 0],
  [[' 5'], 0],
])('of the marks %j number %i is wrong', (typed, at) =>
  expect(firstWrong([noMark, ...typed.map((score) => ({ ...noMark, score }))], 100)).toBe(
    at < 0 ? -1 : at + 1,
  ),
)

// A file without any words is enough to need a score; an empty text without files is not.
test('only descriptive answers that say something are scored', () => {
  const question = (questionType: QuestionRecord['questionType']) => ({ questionType }) as QuestionRecord
  const given = (strAns: string, files: object[] = []) =>
    ({ questionID: 1, descriptiveAnswer: { strAns, files } }) as GivenAnswerRecord
  const words = question('descriptive')
  expect([
    isToScore(words, given('Because')),
    isToScore(words, given('', [{ id: 1 }])),
    isToScore(words, given('')),
    isToScore(words, undefined),
    isToScore(question('radio'), { questionID: 1, answer: 0 }),
  ]).toEqual([true, true, false, false, false])
})

// Against "Because" with file 7, an equal copy counts as the same. Another text, another file id
// or an emptied list each count as answered anew.
test('scores belong to the answers that they were typed for', () => {
  const participant = (strAns: string, files: number[] = []): AssessmentParticipantRecord => ({
    user: { id: 1 },
    answers: [{ questionID: 1, descriptiveAnswer: { strAns, files: files.map((id) => ({ id })) } }],
  })
  const before = participant('Because', [7])
  expect(
    [
      participant('Because', [7]),
      participant('Since', [7]),
      participant('Because', [8]),
      { user: { id: 1 }, answers: [] },
    ].map((now) => isAnsweredAnew(before, now)),
  ).toEqual([false, true, true, true])
})

// The two times lie twenty minutes apart around midnight, so a shift by a time zone would change
// one of the days in the name.
test('a report bears the days that the service wrote', () =>
  expect(reportName({ id: 412, time: '2026-03-05T23:50:00', pTime: '2026-03-06T00:10:00' })).toBe(
    'assessment-result-05Mar2026-412-06Mar2026.pdf',
  ))
