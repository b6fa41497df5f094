/*
 * Runs `endToken` against a faked `fetch` that notes path and token of each request in `sent`. The
 * token that ends is of user 1 while user 2 is signed in, so the tests can tell the two apart.
 * What is still to be sent lies in `secretErrands`, which has to be empty at the end.
 */
import { storage } from '@/core/kept/storage'
import { observables } from '@/core/hubs/observables'
import { auth, setAuth, setEnterprise, setFirebaseToken } from '@/core/user/session'
import { endToken, pushSubscription } from './sessionTokens'

const sent: string[] = []
let status: (address: string) => number

const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms)
beforeEach(() => {
  jest.useFakeTimers()
  sent.length = 0
  status = () => 200
  global.fetch = jest.fn(async (address: string, { headers }: RequestInit) => {
    const path = address.replace(/^.*?-service/, '')
    sent.push(`${path} ${(headers as Record<string, string>).Authorization}`)
    // Status 0 plays a missing connection, where `fetch` rejects with a TypeError.
    if (!status(path)) throw new TypeError()
    return { status: status(path), text: async () => '' }
  }) as never
  setAuth({ id: 2, token: 'next' })
  setEnterprise({ enterpriseID: 'E' })
  setFirebaseToken({ os: 'ios', token: 'device' })
})

const unsubscribe = '/v1/users/1/enterprise/devices/push/unsubscribe own'
const logout = '/v1/users/1/logout/own own'

test('a token ends with itself, after the device has been unsubscribed, and signs out nobody', async () => {
  // 401 is below 500, so the refused unsubscription doesn't hold back the logout.
  status = () => 401
  endToken({ id: 1, token: 'own' }, pushSubscription())
  await settle()
  expect([sent, auth.token, await storage.get('secretErrands')]).toEqual([[unsubscribe, logout], 'next', []])
})

test('without a connection it ends once that is back, whoever is signed in by then', async () => {
  status = () => 0
  observables.triggerInternetReachableObservable(false)
  endToken({ id: 1, token: 'own' })
  await settle()
  setAuth({ id: 3, token: 'another' })
  status = () => 200
  observables.triggerInternetReachableObservable(true)
  await settle()
  // No device was passed, so nothing is unsubscribed: one logout fails, and one follows with the
  // same old token.
  expect([sent, await storage.get('secretErrands')]).toEqual([[logout, logout], []])
})
