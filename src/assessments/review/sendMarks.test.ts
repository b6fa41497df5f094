/*
 * Covers sending marks when the request fails: the outcome then depends on what the service turns
 * out to hold. Both calls are mocked, and only the stored list differs between the cases.
 */
import { addExternalQuestionaireParticipantsApi, getAssessmentParticipantsApi } from '@/api/assessments'
import { sendMarks } from './sendMarks'

jest.mock('@/api/assessments')

const lost = { message: 'Network request failed' }
const marks = [
  { userID: 1, score: '4.5', absent: false } as const,
  { userID: 2, score: 0, absent: true, notes: 'Ill' } as const,
]
const ill = { user: { id: 2 }, score: 0, absent: true, notes: 'Ill' }

test.each([
  ['are there', [{ user: { id: 1 }, score: 4.5 }, ill], 'taken'],
  ["are a colleague's", [{ user: { id: 1 }, score: 3 }, ill], lost],
  ['never arrived', [], lost],
])('marks whose answer was lost, and which %s', async (_, body, outcome) => {
  jest.mocked(addExternalQuestionaireParticipantsApi).mockRejectedValue(lost)
  jest.mocked(getAssessmentParticipantsApi).mockResolvedValue({ body, length: body.length } as never)
  // Success and failure both become plain values, so one assertion serves all cases. For the
  // failures it demands the very same error object that the request was rejected with.
  const sent = sendMarks(5, 9, [...marks]).then(
    () => 'taken',
    (error: unknown) => error,
  )
  expect(await sent).toBe(outcome)
})
