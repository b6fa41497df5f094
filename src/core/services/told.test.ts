/*
 * Checks how `told` turns the outcome of a write into a boolean, a published record or a toast.
 * Promises made on the spot stand in for requests, and `heard` and `toasts` collect the effects.
 * Every test starts signed in as user 1.
 */
import { getToasts } from '@/core/common/toast'
import { setAuth } from '@/core/user/session'
import { somethingWrong } from './failure'
import { told } from './told'

const toasts: string[] = []
getToasts().subscribe(({ message }) => toasts.push(message))
beforeEach(() => {
  setAuth({ id: 1, token: 't' })
  // Emptied in place, because the subscription above keeps pushing into this same array.
  toasts.length = 0
})

const refused = () => Promise.reject(new Error('No'))
test.each<[string, () => Promise<object | null>, boolean, object[], string[]]>([
  ['a stored record is published', async () => ({ id: 5 }), true, [{ id: 5 }], []],
  ['an empty reply is a success with nothing to publish', async () => null, true, [], []],
  ['a refusal is told and publishes nothing', refused, false, [], [somethingWrong]],
])('%s', async (_what, send, isStored, published, said) => {
  const heard: object[] = []
  expect(await told(send(), (stored) => heard.push(stored))).toBe(isStored)
  expect([heard, toasts]).toEqual([published, said])
})

test.each([[async () => ({ id: 5 })], [refused]])(
  'a reply that comes after another user has signed in tells nobody anything',
  async (send) => {
    const publish = jest.fn()
    const sent = told<object>(send(), publish)
    // `told` notes the session when it is called, so this change comes after the note but before
    // the reply is handled.
    setAuth({ id: 2, token: 'u' })
    await sent
    expect([publish.mock.calls, toasts]).toEqual([[], []])
  },
)
