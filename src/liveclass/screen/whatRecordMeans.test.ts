import { whatRecordMeans } from './whatRecordMeans'

const [me, host, other] = [108, 104, 105]
const inside = { isInside: true, isWaiting: false, me }

test.each([
  ['running', { broadcastingAdminID: host }, host, inside],
  ['running', { broadcastingAdminID: other }, host, inside],
  ['ended', { delete: true }, host, inside],
  ['host away', { delete: true, waitForHost: true, broadcastingAdminID: host }, host, inside],
  // The service believes that this very user has gone.
  ['ended', { delete: true, waitForHost: true, broadcastingAdminID: String(me) }, me, inside],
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
