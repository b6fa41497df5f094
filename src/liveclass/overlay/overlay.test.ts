/*
 * Checks which pages show what floats above them, and how a list of live classes follows the
 * records that arrive.
 */
import { withLiveClass } from './liveClasses'
import { placesOn } from './places'

test.each([
  ['', true, false],
  ['Classrooms', false, true],
  ['UserProfile', true, true],
  ['Classroom', false, false],
])('over "%s": live classes %s, chats %s', (page, hasBubble, hasChat) =>
  expect(placesOn(page)).toMatchObject({ hasBubble, hasChat }),
)

// The ids are mixed texts and numbers on purpose: '1' has to find the class 1. `toBe` asks for the
// same array, since callers take that as the sign that nothing changed.
test('a class is listed from its beginning to its end, as it was loaded', () => {
  const list = [{ id: 1, name: 'Algebra' }]
  expect(withLiveClass(list, { channelID: '1', channelName: 'Other' })).toBe(list)
  expect(withLiveClass(list, { channelID: 2, channelName: 'Art' }).map(({ id }) => id)).toEqual([2, 1])
  expect(withLiveClass(list, { channelID: '1', delete: true })).toEqual([])
  expect(withLiveClass(list, { channelID: 3, delete: true })).toBe(list)
})
