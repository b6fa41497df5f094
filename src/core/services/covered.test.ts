/*
 * Runs two overlapping waits on a fake clock, one answered before the 15-second limit and one
 * after it.
 */
import { observables } from '@/core/hubs/observables'
import { covered } from './covered'

test('a silent server holds nobody behind the spinner, and what it says too late is not forgotten', async () => {
  jest.useFakeTimers()
  const shown: boolean[] = []
  observables.getLoaderObservable().subscribe((on) => shown.push(on))
  const late = jest.fn()
  const slow = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms, ms))
  const replies = Promise.allSettled([covered(slow(14_000), late), covered(slow(16_000), late)])
  await jest.advanceTimersByTimeAsync(16_000)
  expect((await replies).map(({ status }) => status)).toEqual(['fulfilled', 'rejected'])
  // The count of covers goes 1, 2, 1 at 14 seconds, then 0 at 15, hence three trues and one false.
  expect([late.mock.calls, shown]).toEqual([[[16_000]], [true, true, true, false]])
})
