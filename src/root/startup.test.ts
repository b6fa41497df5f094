import * as account from '@/api/account'
import * as tokens from '@/api/sessionTokens'
import * as payments from '@/api/payments'
import { LoginState } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import {
  auth,
  changeUser,
  currencyCode,
  endSession,
  getEnterprise,
  getWebsocketDisonnectedTime,
  setFirebaseToken,
  setWebsocketConnected,
  startSession,
  user,
} from '@/core/user/session'
import { storage, type Stored } from '@/core/kept/storage'
import { timeZone } from '@/platform/locale'
import { startApp } from './follow'
import { root } from './state'
import { userWebsocket } from './userWebsocket'

let mockToken: object | undefined
let mockReceive!: (message: object) => void
const mockShow = jest.fn()
jest.mock('@/platform/push', () => ({
  push: {
    register: async () => undefined,
    askToken: async () => mockToken,
    dropToken: async () => void (mockToken = { os: 'android', token: 'second' }),
    onTap: () => () => undefined,
    onMessage(heard: typeof mockReceive) {
      mockReceive = heard
      return () => undefined
    },
    show: (message: object) => mockShow(message),
    clearDelivered: () => undefined,
  },
}))
let mockAppState!: (state: string) => void
jest.mock('@/platform/appState', () => ({
  currentAppState: () => 'active',
  listenToAppState(heard: (state: string) => void) {
    mockAppState = heard
    return () => undefined
  },
}))
jest.mock('@/api/account')
jest.mock('@/api/sessionTokens')
jest.mock('@/api/payments')
jest.mock('@/api/contactDetails')

const api = jest.mocked({ ...account, ...payments, ...tokens })
const offline = { message: 'Network request failed' }
const after = (ms: number) => jest.advanceTimersByTimeAsync(ms)
const place = { country: 'India', country_code: 'IN', calling_code: '91', currency: { code: 'INR' } }
const here = {
  country: 'India',
  countryCode: 'IN',
  callingCode: '91',
  currencyCode: 'INR',
  timezone: timeZone(),
}
const session = { auth: { id: 7, token: 'old' }, user: { id: 7, firstName: 'Asha' } }

let stop: () => void
async function begin(stored: Partial<Stored>) {
  for (const [key, value] of Object.entries(stored)) await storage.set(key as 'auth', value as never)
  stop = startApp()
  await after(0)
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(userWebsocket, 'connect').mockImplementation()
  for (const request of Object.values<unknown>(api))
    if (jest.isMockFunction(request)) request.mockReset().mockResolvedValue(null)
  api.getIpforCurrencyApi.mockResolvedValue(place as never)
  api.getEnterpriseWebConfigApi.mockResolvedValue({ enterpriseID: 'E1' })
})
afterEach(async () => {
  stop()
  endSession()
  await storage.remove('enterprise', 'currentIpLocation', 'tokenRefreshTime', 'tokensToDelete')
})

test.each<[string, Partial<Stored>, () => void, number, object]>([
  ['a visitor', {}, () => undefined, 0, { webConfigData: true, loginState: LoginState.need_login }],
  [
    'somebody signed in',
    session,
    () => undefined,
    0,
    { webConfigData: true, loginState: LoginState.loggedIn },
  ],
  [
    'a lookup that hangs',
    {},
    () => api.getIpforCurrencyApi.mockReturnValue(new Promise(() => undefined)),
    5000,
    { webConfigData: true },
  ],
  [
    'no services, but an earlier start',
    { ...session, enterprise: { enterpriseID: 'E0' } },
    () => api.getEnterpriseWebConfigApi.mockRejectedValue({ status: 500 }),
    0,
    { webConfigData: true, loginState: LoginState.loggedIn },
  ],
  [
    'an empty answer, but an earlier start',
    { ...session, enterprise: { enterpriseID: 'E0' } },
    () => api.getEnterpriseWebConfigApi.mockResolvedValue(null as never),
    0,
    { webConfigData: true, loginState: LoginState.loggedIn },
  ],
  [
    'no services at first',
    {},
    () => api.getEnterpriseWebConfigApi.mockRejectedValueOnce(offline).mockResolvedValueOnce({}),
    10_000,
    { webConfigData: true },
  ],
  [
    'an installation that no institution knows',
    {},
    () =>
      api.getEnterpriseWebConfigApi.mockRejectedValueOnce({
        status: 400,
        message: 'Not an enterprise client',
      }),
    60_000,
    { webConfigData: false, refused: true },
  ],
])('start-up with %s', async (_, stored, fail, wait, state) => {
  fail()
  await begin(stored)
  await after(wait)
  expect(root.get()).toMatchObject(state)
})

test('a place that is known is not looked up, and a new one is told once somebody is signed in', async () => {
  await begin({ ...session, currentIpLocation: here })
  expect([api.getIpforCurrencyApi.mock.calls.length, currencyCode, getEnterprise().enterpriseID]).toEqual([
    0,
    'INR',
    'E1',
  ])
  stop()
  endSession()
  await begin({ ...session, currentIpLocation: { ...here, timezone: 'Mars/Olympus' } })
  expect(api.addUserIpInfoApi).toHaveBeenCalledWith({ country: 'IN', currency: 'INR', ip: timeZone() })
})

test.each([
  ['got no answer', () => Promise.reject(offline), 3],
  ['was refused', () => Promise.reject({ status: 403 }), 1],
  ['found no currency', async () => ({}), 1],
])('a lookup that %s', async (_, answer, asked) => {
  api.getIpforCurrencyApi.mockImplementation(answer as never)
  await begin({})
  await after(10_000)
  expect(api.getIpforCurrencyApi).toHaveBeenCalledTimes(asked)
})

const late = <T>(reply: T) => new Promise<never>((resolve) => setTimeout(() => resolve(reply as never), 9000))

test('a place that is found only after somebody has signed in is told, too', async () => {
  api.getIpforCurrencyApi.mockReturnValue(late(place))
  await begin({})
  await after(6000)
  await startSession(session)
  expect(api.addUserIpInfoApi).not.toHaveBeenCalled()
  await after(3000)
  expect(api.addUserIpInfoApi).toHaveBeenCalledWith({ country: 'IN', currency: 'INR', ip: timeZone() })
})

test('what has changed in the user’s record stays when the start tells an older one late', async () => {
  api.getUserDetailsApi.mockReturnValueOnce(late(session.user))
  api.getUserDetailsApi.mockResolvedValue({ id: 7, firstName: 'Asha Rao' })
  await begin(session)
  observables.triggerInternetReachableObservable(true)
  await after(0)
  changeUser((old) => ({ ...old, firstName: 'Asha Rao' }))
  await after(9000)
  expect(user.firstName).toBe('Asha Rao')
})

test.each([
  ['a channel that comes after the first pages is a return', false, true],
  ['one that is there at once is none', true, false],
])('%s', async (_, isQuick, isReturn) => {
  await begin(session)
  setWebsocketConnected(isQuick)
  await after(1000)
  expect(getWebsocketDisonnectedTime() instanceof Date).toBe(isReturn)
  setWebsocketConnected(false)
})

test('a refused user’s notifications end with the device’s token, and the next one signs in with another', async () => {
  mockToken = { os: 'android', token: 'first' }
  await begin(session)
  observables.triggerInternetReachableObservable(true)
  await after(0)
  endSession({ isRefused: true })
  mockReceive({ data: { type: 'CHAT' } })
  await startSession({ auth: { id: 8, token: 't8' }, user: { id: 8 } })
  await after(0)
  mockReceive({ data: { type: 'CHAT' } })
  expect(mockShow).toHaveBeenCalledTimes(1)
  expect(api.subscribeToPushApi.mock.calls.map(([{ fcmToken }]) => fcmToken)).toEqual(['first', 'second'])
  mockToken = undefined
})

test('an iPhone whose user allows notifications later gets them from the return to the app on', async () => {
  setFirebaseToken({})
  await begin(session)
  observables.triggerInternetReachableObservable(true)
  await after(0)
  for (const token of [undefined, { os: 'ios', token: 'late' }, { os: 'ios', token: 'late' }]) {
    mockToken = token
    mockAppState('background')
    mockAppState('active')
    await after(0)
  }
  expect(api.subscribeToPushApi.mock.calls).toMatchObject([[{ fcmToken: 'late' }]])
  mockToken = undefined
})

test('a role that was given while the channel was away is known when it is back', async () => {
  await begin(session)
  observables.triggerInternetReachableObservable(true)
  await after(0)
  api.getUserDetailsApi.mockResolvedValue({ id: 7, role: 'ADMIN' })
  observables.triggerSocketReconnectionObservable(true)
  await after(0)
  expect(user.role).toBe('ADMIN')
})

test('a load that was skipped for want of a network runs when it is there, and once', async () => {
  api.getUserDetailsApi.mockRejectedValueOnce(offline).mockResolvedValue({ id: 7, firstName: 'Asha Rao' })
  await begin(session)
  expect(api.getUserDetailsApi).not.toHaveBeenCalled()
  for (const reachable of [true, false, true, false, true]) {
    observables.triggerInternetReachableObservable(reachable)
    await after(0)
  }
  expect([api.getUserDetailsApi.mock.calls.length, user.firstName]).toEqual([2, 'Asha Rao'])
})

test('the configuration is asked for once at the start, and again at each return to the app', async () => {
  await begin({})
  observables.triggerInternetReachableObservable(true)
  await after(0)
  expect(api.getEnterpriseWebConfigApi).toHaveBeenCalledTimes(1)
  api.getEnterpriseWebConfigApi.mockResolvedValue({ enterpriseID: 'E1', name: 'Renamed' })
  mockAppState('background')
  mockAppState('active')
  await after(0)
  expect([api.getEnterpriseWebConfigApi.mock.calls.length, getEnterprise().name]).toEqual([2, 'Renamed'])
})

test('an error report waits for the network, and stays until it has been taken', async () => {
  const report = { attachments: [{ color: '', title: 'Oops', text: '', footer: '' }] }
  const post = jest
    .fn<Promise<unknown>, [url: string, init: RequestInit]>()
    .mockRejectedValueOnce(new TypeError())
  global.fetch = post.mockResolvedValue({ status: 200, text: async () => 'ok' }) as never
  await begin({ crashReport: report })
  const left: unknown[] = []
  for (const reachable of [false, true, true]) {
    observables.triggerInternetReachableObservable(reachable)
    await after(0)
    left.push(post.mock.calls.length, await storage.get('crashReport'))
  }
  expect(left).toEqual([0, report, 1, report, 2, undefined])
})

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3600_000)

test.each([
  [23.9, 'old', []],
  [24.5, 'new', ['older']],
  // The clock was ahead when it was renewed.
  [-700, 'new', ['older']],
])('a token of %p hours', async (hours, token, revoked) => {
  api.getNewTokenApi.mockResolvedValue({ id: 7, token: 'new' })
  const waiting = [
    { token: 'older', time: hoursAgo(25).toISOString(), id: 3 },
    { token: 'recent', time: hoursAgo(1).toISOString(), id: 3 },
  ]
  await begin({ ...session, tokenRefreshTime: String(hoursAgo(hours)), tokensToDelete: waiting })
  await after(0)
  expect([auth.token, api.endToken.mock.calls.map(([one]) => one.token)]).toEqual([token, revoked])
  const left = (await storage.get('tokensToDelete'))!.map((entry) => entry.token)
  expect(left).toEqual(revoked.length ? ['recent', 'old'] : ['older', 'recent'])
  expect(userWebsocket.connect).toHaveBeenCalledTimes(1)
})

test('an app that is never closed renews its token when somebody comes back to it', async () => {
  api.getNewTokenApi.mockResolvedValue({ id: 7, token: 'new' })
  await begin({ ...session, tokenRefreshTime: String(hoursAgo(1)) })
  await storage.set('tokenRefreshTime', String(hoursAgo(25)))
  expect(auth.token).toBe('old')
  mockAppState('background')
  mockAppState('active')
  await after(0)
  expect(auth.token).toBe('new')
})

test('a token that is renewed after the sign-out is revoked, and nobody is connected', async () => {
  let answer!: (renewed: { id: number; token: string }) => void
  api.getNewTokenApi.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  await begin(session)
  endSession()
  answer({ id: 7, token: 'late' })
  await after(0)
  expect(api.endToken).toHaveBeenCalledWith({ id: 7, token: 'late' })
  expect([await storage.get('auth'), auth.token]).toEqual([undefined, undefined])
  expect(userWebsocket.connect).not.toHaveBeenCalled()
})
