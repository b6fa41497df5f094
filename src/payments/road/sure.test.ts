/*
 * Checks what a caller of `sure` gets: the reply once lost answers are over, undefined when a
 * refusal follows a lost answer, and the refusal itself when nothing was lost before.
 */
import { networkFailed } from '@/core/services/failure'
import { sure } from './sure'

const lost = { message: networkFailed }
const broken = { status: 502 }
const refused = { status: 400, message: 'Already verified' }

test.each([
  ['at once', [], 'paid'],
  ['after two lost answers', [lost, broken], 'paid'],
  ['no more, once an answer was lost and the next try is refused', [lost, refused], undefined],
])('a payment is answered %s', async (_, failures, outcome) => {
  jest.useFakeTimers()
  const send = jest.fn().mockResolvedValue('paid')
  // Rejections queue up and are used one per call; after them the mock answers 'paid'.
  failures.forEach((failure) => send.mockRejectedValueOnce(failure))
  const answer = sure(send)
  await jest.advanceTimersByTimeAsync(20_000)
  await expect(answer).resolves.toBe(outcome)
})

test('a refusal is told', () => expect(sure(() => Promise.reject(refused))).rejects.toEqual(refused))
