/*
 * Checks that a reply without a message passes, while one with another message doesn't.
 */
import { saysOk } from './failure'

test.each([
  [{ message: 'Deleted successfully' }, true],
  [{ message: 'Not allowed' }, false],
  [null, true],
  [{}, true],
])('a reply of %j with status 200 counts as done: %s', (reply, isDone) => {
  expect(saysOk(reply, 'Deleted successfully')).toBe(isDone)
})
