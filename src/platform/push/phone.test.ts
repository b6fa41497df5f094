import type { PushPayloadRecord } from '@/records/push'
import { push } from './index'

let mockReceive: (notification: object) => void = () => undefined
jest.mock('expo-notifications', () => ({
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
