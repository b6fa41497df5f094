/*
 * Pins down the small calculations behind the media views with worked numbers: times, picture
 * sizes, the seeking band, tap series, page jumps and zoom. They are plain functions, so nothing
 * is rendered.
 */
import { fitInside } from '@/platform/fitInside'
import { pageToShow, zoomedIn, zoomedOut } from './pdfRules'
import { tapped, type TapSeries } from './tapSeries'
import { getVideoTimeString, secondsToTime } from './times'
import { videoHeight } from './videoHeight'

// The elapsed form has no hours, so 3725 seconds give 62 minutes; the total form splits them off.
test.each([
  [0, '0:00', '00:00'],
  [65.7, '1:05', '01:05'],
  [3725, '62:05', '01:02:05'],
])('%s seconds', (seconds, elapsed, total) => {
  expect([secondsToTime(Math.floor(seconds)), getVideoTimeString(seconds)]).toEqual([elapsed, total])
})

const screen = { width: 400, height: 800 }
test.each([
  ['wide', { width: 4000, height: 1000 }, { width: 400, height: 100 }],
  ['tall', { width: 500, height: 4000 }, { width: 100, height: 800 }],
  ['small', { width: 40, height: 20 }, { width: 400, height: 200 }],
])('a %s picture is drawn whole', (_, image, size) => expect(fitInside(image, screen)).toEqual(size))

// The wide video is 400 * 900 / 1600 = 225 high. The tall one would be 711, above 800 / 1.8, so
// the band takes the full height.
test.each([
  ['a wide video', { width: 1600, height: 900 }, 225],
  ['a tall video takes the screen', { width: 900, height: 1600 }, 800],
  ['a video that has not loaded', { width: 0, height: 0 }, 800 / 3],
])('the band over %s', (_, video, height) => expect(videoHeight(video, screen)).toBeCloseTo(height))

describe('quick taps at one side of a video', () => {
  // Feeds each result into the next tap, and gives the gathered seconds in place of the word seek.
  const play = (times: number[], hasRoom = true) => {
    let series: TapSeries = { gathered: 0 }
    return times.map((time) => {
      const { does, ...next } = tapped(series, time, hasRoom)
      series = next
      return does === 'seek' ? next.gathered : does
    })
  }
  // The 800 ms run from the last tap that counted. Without room the tap at 300 doesn't count, so
  // 900 is measured from 0 and toggles.
  test.each([
    ['each further tap seeks ten more', [0, 300, 900], true, ['toggle', 10, 20]],
    ['a pause begins a new series', [0, 300, 1100, 1400], true, ['toggle', 10, 'toggle', 10]],
    ['at the start or end there is nothing to seek', [0, 300, 900], false, ['toggle', 'nothing', 'toggle']],
  ])('%s', (_, times, hasRoom, done) => expect(play(times, hasRoom)).toEqual(done))
})

test.each([
  ['5', 5],
  ['99', 12],
  ['0', 1],
  ['3', undefined],
  ['', undefined],
])('"%s" typed on page 3 of 12', (typed, page) => expect(pageToShow(typed, 3, 12)).toBe(page))

test('the zoom of a document stops at 3 and comes back to exactly 1', () => {
  // Six steps from 1 reach only 2.99, and six back from 3 only 1.005; the seventh meets the limit.
  const seven = (step: (scale: number) => number, from: number) =>
    Array.from({ length: 7 }).reduce<number>((scale) => step(scale), from)
  expect([seven(zoomedIn, 1), seven(zoomedOut, 3)]).toEqual([3, 1])
})
