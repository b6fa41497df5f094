/** @jest-environment node */
import { fromDevice } from './clock'
import { rangeOf } from './files'
import { find, service } from './router'

const answer = (name: string) => () => name

// The path things/pinned/0/10 fits both the first and the third route; the third, with its fixed
// word, has to win although it is added later.
service('websocket-service', {
  'GET /things/{text}/:index/:size': answer('search'),
  'GET /things/:index/:size': answer('page'),
  'GET /things/pinned/:index/:size': answer('pinned'),
  'GET /things/:id': answer('one'),
  'GET /things/{code}': answer('by code'),
  'POST /things/:id': answer('change'),
})

test.each([
  ['GET', 'things/pinned/0/10', 'pinned'],
  ['GET', 'things/pins/0/10', 'search'],
  ['GET', 'things/0/10', 'page'],
  ['GET', 'things/7', 'one'],
  ['GET', 'things/c_7', 'by code'],
  ['GET', 'things/a%2Fb/0/10', 'search'],
  ['POST', 'things/7', 'change'],
  ['POST', 'things/c_7', undefined],
  ['GET', 'things/7/8/9/10', undefined],
])('%s %s is answered by: %s', (method, path, expected) => {
  const found = find(method, `/websocket-service/${path}`)
  // The handlers made by answer ignore their arguments, so an undefined call will do. Where find
  // gives nothing the whole expression is undefined, as the last two rows expect.
  expect(found?.route.handle(undefined as never, {})).toBe(expected)
})

// Both ends count, so 100-199 is a hundred bytes. An end past the file is cut to 999, and -100
// means the last hundred.
test.each([
  [null, 'none'],
  ['bytes=0-', [0, 999]],
  ['bytes=100-199', [100, 199]],
  ['bytes=900-5000', [900, 999]],
  ['bytes=-100', [900, 999]],
  ['bytes=1000-', 'wrong'],
  ['bytes=-', 'none'],
])('of 1000 bytes, %s asks for %j', (header, expected) => {
  expect(rangeOf(header, 1000)).toEqual(expected)
})

// Without milliseconds even a time with Z is read as the device's own: 10:30 in Kolkata, 5:30
// ahead, is 05:00 UTC.
test.each([
  ['2026-03-01T10:30', 'Asia/Kolkata', '2026-03-01T05:00:00.000Z'],
  ['2026-03-01T10:30:00Z', 'Asia/Kolkata', '2026-03-01T05:00:00.000Z'],
  ['2026-03-01T10:30:00.000Z', 'Asia/Kolkata', '2026-03-01T10:30:00.000Z'],
  ['2026-07-01', 'America/New_York', '2026-07-01T04:00:00.000Z'],
])('%s from %s is %s', (text, zone, expected) => {
  expect(fromDevice(text, zone).toISOString()).toBe(expected)
})
