/*
 * Checks the rules behind the tiles without drawing any: who gets one, where a speaker moves, how
 * connection quality becomes a colour and what the name says. Lists are compared as ids joined by
 * spaces, so order counts as much as membership.
 */
import type { ParticipantRecord } from '@/liveclass/conference/types'
import { qualityColor } from './quality'
import { withSpeakerInSight } from '@/liveclass/state/people'
import { shownParticipants } from './shownParticipants'
import { nameOnTile } from './TopSection'

/**
 * The first name defaults to the id, so a person counts as named unless a test empties it.
 */
const person = (jitsiUserID: string, more: Partial<ParticipantRecord> = {}): ParticipantRecord => ({
  jitsiUserID,
  firstName: jitsiUserID,
  lastName: '',
  avatar: '',
  sorvaneUser: 0,
  token: '',
  joinedTime: '',
  ...more,
})
const ids = (list: readonly ParticipantRecord[]) => list.map(({ jitsiUserID }) => jitsiUserID).join(' ')

test('whoever joined sees the own tile first; whoever has no name yet has none', () => {
  const all = [person('a'), person('b', { firstName: '' }), person('me')]
  expect(ids(shownParticipants(all, { uID: 'me', amIAdmin: false }))).toBe('me a')
  expect(ids(shownParticipants(all, { uID: 'me', amIAdmin: true }))).toBe('a me')
})

test('a speaker out of sight comes to the front with the shared screen', () => {
  const all = ['me', 'b', 'c', 'd', 'd-v1', 'e'].map((id) => person(id))
  const seen = { visible: 3, front: 1 }
  // d stands at index 3, just past the three in sight; it goes behind the first one and takes its
  // screen d-v1 along.
  expect(ids(withSpeakerInSight(all, 'd', seen))).toBe('me d d-v1 b c e')
  expect(ids(withSpeakerInSight(all, 'd', { ...seen, front: 2 }))).toBe('me b d d-v1 c e')
  // c at index 2 is in sight and "gone" is not in the list. Both must give back the same array,
  // not an equal copy.
  for (const near of ['c', 'gone']) expect(withSpeakerInSight(all, near, seen)).toBe(all)
})

// 30 and 60 keep the colour before them, so a value resting on a border doesn't make the sign
// flicker.
test.each([
  [29, 'red'],
  [30, 'before'],
  [31, 'orange'],
  [60, 'before'],
  [61, '#2fd524'],
  [undefined, 'before'],
])('a connection of %s percent is %s', (percent, color) =>
  expect(qualityColor(percent, 'before')).toBe(color),
)

test.each([
  [person('me'), 'You'],
  [person('b', { firstName: 'Anu', lastName: 'Rao' }), 'Anu Rao'],
  [person('me-v1', { fakeParticipant: 'LocalScreenShare' }), 'Your Screen'],
  [person('b-v1', { firstName: 'Anu', fakeParticipant: 'RemoteScreenShare' }), "Anu's Screen"],
])('the tile of %j reads "%s"', (user, name) => expect(nameOnTile(user, 'me')).toBe(name))
