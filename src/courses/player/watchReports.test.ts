/*
 * Runs the pure counting functions over positions and compares what they would tell.
 */
import { played, resumed, slid, type Watch } from './watchReports'

/**
 * Each returned watch goes into the next call, and a position without a minute adds nothing to the
 * list.
 */
const minutes = (start: Watch, positions: number[]) => {
  let watch = start
  return positions.flatMap((position) => {
    const next = played(watch, position)
    watch = next.watch
    return next.minute ?? []
  })
}

// In the last row the slide to 180.4 outweighs the stale 10.5, so 180 is told first and 181 adds
// nothing.
test.each([
  ['each minute once, also after a pause', { reached: 0 }, [59.9, 60.2, 60.4, 60], [60]],
  ['nothing that was known before', { reached: 300 }, [60, 300, 301, 360.1], [360]],
  ['no minute that a jump leads past', { reached: 54 }, [55, 65, 119, 120], [120]],
  ['a slide that ends on a minute', slid({ reached: 10 }, 180.4, 0), [10.5, 181], [180]],
])('%s', (_, start, positions, told) => expect(minutes(start, positions)).toEqual(told))

test('a slide is told only beyond what had been watched', () => {
  expect(slid({ reached: 250 }, 200, 250).toTell).toBeUndefined()
  expect(slid({ reached: 250 }, 260.7, 250).toTell).toBe(260)
})

// 105.9 counts as 105, exactly 5 ahead and no jump yet.
test.each([
  [0, 200, 200, undefined],
  [100, 105.9, 105, undefined],
  [100, 106, 106, 106],
  [100, 30, 30, undefined],
])('a count of %s that goes on at %s', (count, position, next, jump) =>
  expect(resumed(count, position)).toEqual({ count: next, jump }),
)
