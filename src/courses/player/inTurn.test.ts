/*
 * Checks that tasks given to inTurn finish in the order they came, even after one that fails.
 */
import { inTurn } from './inTurn'

test('a slow report is never overtaken by the next, and a failed one stops nothing', async () => {
  const send = inTurn()
  const arrived: number[] = []
  const report = (seconds: number, delay: number) => () =>
    new Promise<void>((done) => setTimeout(done, delay)).then(() => void arrived.push(seconds))
  const lost = send(() => Promise.reject(new Error('offline')))
  // Run side by side, 61 would arrive before 60, which takes 20 ms.
  await Promise.all([expect(lost).rejects.toThrow('offline'), send(report(60, 20)), send(report(61, 0))])
  expect(arrived).toEqual([60, 61])
})
