/*
 * Checks the wording of durations around the full minute and hour, and that repeated participants
 * are counted once.
 */
import { attendants } from './attendants'
import { durationText } from './durationText'

// Spaces count here: '2 mins ' ends with one and '2hrs' has none.
test.each([
  [59, '59 sec'],
  [60, '1 min'],
  [150, '2 mins '],
  [3600, '1 hr'],
  [3660, '1 hr 1 mins'],
  [7200, '2hrs'],
  [7380, '2 hrs 3 mins'],
])('a class of %d seconds took "%s"', (seconds, text) => expect(durationText(seconds)).toBe(text))

// The number 7 and the text '7' are one person.
test('whoever came twice is one participant, at the first place', () => {
  const [a, b] = [{ participantID: 7 }, { participantID: 8 }]
  expect(attendants({ id: 1, participants: [a, b, { participantID: '7' }] })).toEqual([a, b])
  expect(attendants({ id: 1 })).toEqual([])
})
