/*
 * Checks the pure transitions of the media state, without a player or a real clock. Each test
 * builds a state, passes it through the functions and reads the position, the label or whether the
 * end is reached.
 */
import { elapsedOf, finished, isAtEnd, loaded, mediaAtStart, reported, sought } from './mediaState'

const at = (position: number, duration = 60) => ({
  ...loaded(mediaAtStart(false), { duration, width: 0, height: 0 }),
  position,
})

describe('the position after a seek at time 0', () => {
  // The columns are the target, the place before the seek, the reports as seconds and milliseconds
  // since the seek, and the position expected. A report over 1 second from the target is dropped
  // until 3000 ms have passed: 30.2 after 100 ms is ignored, 33 after 3000 ms counts.
  test.each([
    ['a late report of the old place', 10, 30, [[30.2, 100]], 10],
    ['the player has arrived', 10, 30, [[10.3, 100]], 10.3],
    [
      'a late report, then the right one',
      10,
      30,
      [
        [30.2, 100],
        [10.2, 300],
      ],
      10.2,
    ],
    [
      'and from there on every report counts',
      10,
      30,
      [
        [10.2, 300],
        [10.4, 500],
        [12, 2000],
      ],
      12,
    ],
    [
      'the player never arrives',
      10,
      30,
      [
        [30.2, 100],
        [33, 3000],
      ],
      33,
    ],
    ['forward', 40, 30, [[30.5, 100]], 40],
    ['past the end', 65, 55, [], 60],
    ['before the start', -5, 5, [], 0],
  ] as [string, number, number, [number, number][], number][])('%s', (_, to, from, reports, shown) => {
    let state = sought(at(from), to, 0)
    for (const [seconds, now] of reports) state = reported(state, seconds, now)
    expect(state.position).toBe(shown)
  })
})

// loaded stores each of these lengths as 0, which stands for unknown.
test.each([NaN, Infinity, 0])('a length of %s: nothing is divided by it', (duration) => {
  const state = reported(at(0, duration), 5, 0)
  expect(elapsedOf(state, 'video')).toBe(0)
  expect(isAtEnd(state, 'video')).toBe(false)
})

test('at the end the time stays, though the player has gone back to its start', () => {
  // Once ended, reports are ignored, so the 0 can't replace the 60.
  const ended = reported(finished(at(59.8)), 0, 0)
  expect([ended.position, ended.paused]).toEqual([60, true])
  expect(isAtEnd(ended, 'sound')).toBe(true)
  expect(isAtEnd(sought(ended, 20, 0), 'sound')).toBe(false)
})

test('the last half second of a video counts as its end, that of a sound is still played', () => {
  // For a video 59.6 rounds to 60, the length; a sound must really reach 60.
  expect([isAtEnd(at(59.6), 'video'), isAtEnd(at(59.6), 'sound')]).toEqual([true, false])
})

test('while the slider is dragged a video shows the finger, a sound what it plays', () => {
  const state = { ...at(10), thumb: 40 }
  expect([elapsedOf(state, 'video'), elapsedOf(state, 'sound')]).toEqual([40, 10])
})
