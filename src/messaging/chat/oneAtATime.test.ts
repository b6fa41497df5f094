/*
 * Pins down how `oneAtATime` merges calls, with promises that the test itself resolves.
 */
import { oneAtATime } from './oneAtATime'

test('a burst of messages is marked as seen twice: at its beginning and after its end', async () => {
  const answers: (() => void)[] = []
  const markSeen = oneAtATime(() => new Promise<void>((answer) => answers.push(answer)))
  const answer = async () => {
    answers.at(-1)!()
    // The timer lets the loop's promise steps finish before the next expectation counts requests.
    await new Promise((done) => setTimeout(done))
  }
  for (let message = 0; message < 20; message++) markSeen()
  expect(answers).toHaveLength(1)
  await answer()
  expect(answers).toHaveLength(2)
  await answer()
  expect(answers).toHaveLength(2)
  markSeen()
  expect(answers).toHaveLength(3)
})
