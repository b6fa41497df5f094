/*
 * Checks which requests logging out and ending tokens send, in what order and under whose token.
 * fetch is replaced by a recorder that fills `sent` and answers 200, or 401 when the address ends
 * in `refused`. The session is set anew before each test, as it is shared module state.
 */
import { auth, setAuth, setEnterprise, setFirebaseToken, setParentData } from '@/core/user/session'
import { logoutApi, removeTokenApi, removeTokenApiV1 } from './account'

const sent: { address: string; token?: string; body?: string }[] = []
/** By the end of the address. */
let refused: string
/**
 * Lets a test change the session between the two requests of a logout.
 */
let onUnsubscribe: () => void

beforeEach(() => {
  sent.length = 0
  // No address sent here ends in "none", so by default each request is accepted.
  refused = 'none'
  onUnsubscribe = () => undefined
  global.fetch = jest.fn((address: string, { headers, body }: RequestInit) => {
    sent.push({
      address: address.replace(/^.*?-service/, ''),
      token: (headers as Record<string, string>).Authorization,
      body: body as string,
    })
    // Runs before the answer is given, so logoutApi goes on with the session already changed.
    if (address.endsWith('unsubscribe')) onUnsubscribe()
    const status = address.endsWith(refused) ? 401 : 200
    return Promise.resolve({ ok: status === 200, status, text: () => Promise.resolve('') })
  }) as never
  setAuth({ id: 1, token: 'Bearer own' })
  setEnterprise({ enterpriseID: 'E' })
  setFirebaseToken({})
  setParentData(undefined)
})

/**
 * The token is part of the address too, where the space of "Bearer own" becomes %20.
 */
const logout = { address: '/v1/users/1/logout/Bearer%20own', token: 'Bearer own', body: undefined }

test('without a push token only the logout is sent', async () => {
  setFirebaseToken({ os: 'ios' })
  await logoutApi()
  expect(sent).toEqual([logout])
})

test('the device is unsubscribed first, and the logout ends the session that asked for it', async () => {
  setFirebaseToken({ os: 'ios', token: 'device' })
  // User 2 arrives during the unsubscribing, yet the logout must still name user 1 and "Bearer
  // own". Reading `auth` again after the wait would end the wrong session.
  onUnsubscribe = () => setAuth({ id: 2, token: 'Bearer next' })
  await logoutApi()
  expect(sent).toEqual([
    {
      address: '/v1/users/1/enterprise/devices/push/unsubscribe',
      token: 'Bearer own',
      body: '{"enterpriseID":"E","fcmToken":"device","platform":"ios"}',
    },
    logout,
  ])
})

test('a device that stays subscribed keeps the token for another try', async () => {
  setFirebaseToken({ os: 'ios', token: 'device' })
  refused = 'unsubscribe'
  await expect(logoutApi()).rejects.toMatchObject({ status: 401 })
  // Only the unsubscribing went out: after its 401 the logout is not tried and user 1 stays signed
  // in.
  expect(sent).toHaveLength(1)
  expect(auth.id).toBe(1)
})

test('ending a token never signs anybody out, and its failure is nobody’s business', async () => {
  refused = ''
  // These calls are not awaited, so their 401s have to be dealt with inside them.
  removeTokenApi('Bearer old')
  removeTokenApi('Bearer old', true)
  removeTokenApiV1('Bearer own', 1)
  await expect(logoutApi()).rejects.toMatchObject({ status: 401 })
  // Three removals and the logout make four. Even those for "Bearer old" are sent under the
  // session's own token.
  expect(sent.map(({ token }) => token)).toEqual(Array(4).fill('Bearer own'))
  expect(auth.token).toBe('Bearer own')
})
