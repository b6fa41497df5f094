/*
 * Tables of cases for the two pure functions that judge what a message means for a user: whether
 * the class goes on, waits or ends, and whether the classroom itself is lost.
 */
import { isTaken, whatRecordMeans } from './whatRecordMeans'

const [me, host, other] = [108, 104, 105]
/**
 * A joined user in a class with its host; the rows below change one field at a time.
 */
const inside = { isInside: true, isJoined: true, isWaiting: false, me }

// Another host matters only while the class waits: then it is a different class, so this one has
// ended. Without a known admin (0) there is nothing to compare, and the class counts as running.
// The id given as a string shows that '108' and 108 are the same user.
test.each([
  ['running', { broadcastingAdminID: host }, host, inside],
  ['running', { broadcastingAdminID: other }, host, inside],
  ['ended', { delete: true }, host, inside],
  ['host away', { delete: true, waitForHost: true, broadcastingAdminID: host }, host, inside],
  // The service believes that this very user has gone.
  ['host here', { delete: true, waitForHost: true, broadcastingAdminID: String(me) }, me, inside],
  ['ended', { delete: true, waitForHost: true, broadcastingAdminID: me }, me, { ...inside, isJoined: false }],
  [
    'ended',
    { delete: true, waitForHost: true, broadcastingAdminID: host },
    host,
    { ...inside, isInside: false },
  ],
  ['host back', { broadcastingAdminID: host }, host, { ...inside, isWaiting: true }],
  ['ended', { broadcastingAdminID: other }, host, { ...inside, isWaiting: true }],
  ['running', { broadcastingAdminID: other }, 0, { ...inside, isWaiting: true }],
])('%s: %j for the class of %s', (meaning, record, broadcastingAdminID, place) => {
  expect(whatRecordMeans({ channelID: 1, ...record }, { broadcastingAdminID }, place)).toBe(meaning)
})

// For a deleted channel only the archive time counts: with one, the classroom is not lost.
// Otherwise a follower loses it once that time has passed, and an empty time never does.
test.each([
  [true, { delete: true, channel: { role: 'FOLLOWER' } }],
  [false, { delete: true, channel: { role: 'BROADCASTER', archive: '2026-01-01T00:00:00' } }],
  [false, { delete: false, channel: { role: 'FOLLOWER', archive: '' } }],
  [true, { delete: false, channel: { role: 'FOLLOWER', archive: '2026-01-01T00:00:00' } }],
  [false, { delete: false, channel: { role: 'FOLLOWER', archive: '2026-01-03T00:00:00' } }],
] as const)('%s: the class is lost by %j', (isLost, event) => {
  // The fixed now lies a full day from either archive time, so neither the real clock nor a time
  // zone can turn a result.
  expect(isTaken(event, new Date('2026-01-02T00:00:00Z'))).toBe(isLost)
})
