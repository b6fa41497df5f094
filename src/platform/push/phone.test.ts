import type { PushPayloadRecord } from '@/records/push'
import { push } from './index'

let mockReceive: (notification: object) => void = () => undefined
let mockLast: object | undefined
jest.mock('@/platform/os', () => ({ os: 'android' }))
jest.mock('expo-notifications', () => ({
  requestPermissionsAsync: async () => ({ granted: false }),
  getDevicePushTokenAsync: async () => ({ type: 'android', data: 'abc' }),
  getLastNotificationResponse: () => mockLast,
  clearLastNotificationResponse: () => (mockLast = undefined),
  addNotificationResponseReceivedListener: () => ({ remove() {} }),
  setNotificationHandler: jest.fn(),
  addNotificationReceivedListener(heard: typeof mockReceive) {
    mockReceive = heard
    return { remove() {} }
  },
}))

const data = { type: 'CHAT', id: '7' }
test.each([
  ['Android', { data }, { type: 'push', remoteMessage: {} }],
  ['an iPhone', {}, { type: 'push', payload: { ...data, aps: {} } }],
])('what a message from outside tells is found on %s', (_device, content, trigger) => {
  const heard: PushPayloadRecord[] = []
  push.onMessage((message) => heard.push(message))
  mockReceive({ request: { content: { title: 'Asha', body: 'Hello', ...content }, trigger } })
  expect(heard).toMatchObject([{ notification: { title: 'Asha', body: 'Hello' }, data }])
})

test('Android has a token before its user allows notifications', async () => {
  expect(await push.askToken()).toEqual({ os: 'android', token: 'abc' })
})

test('the notification that opened the app is told once, also when the app is opened again', () => {
  mockLast = { notification: { request: { content: { title: 'Asha', body: 'Hello', data }, trigger: null } } }
  const heard = jest.fn()
  push.onTap(heard)()
  push.onTap(heard)()
  expect(heard).toHaveBeenCalledTimes(1)
})
