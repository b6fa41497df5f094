import type { IMessage, StompConfig } from '@stomp/stompjs'
import SockJS from 'sockjs-client'
import { observables } from '@/core/hubs/observables'
import { UserWebsocket } from './realtime'
import { setAuth, setWebsocketDisonnectedTime, user, websocketConnected } from '@/core/user/session'
import { storage } from '@/core/kept/storage'

interface FakeClient {
  config: Required<StompConfig>
  /** Hands over a frame. */
  hear(body: string): void
  activate: jest.Mock
  deactivate: jest.Mock
  subscribe(topic: string, heard: (frame: IMessage) => void): void
}
const mockClients: FakeClient[] = []
jest.mock('sockjs-client', () => jest.fn(() => ({})))
jest.mock('@stomp/stompjs', () => ({
  Client: jest.fn((config) => {
    const client: FakeClient = {
      config,
      hear: jest.fn(),
      activate: jest.fn(),
      deactivate: jest.fn(),
      subscribe: (_topic, heard) => (client.hear = (body) => heard({ body } as IMessage)),
    }
    mockClients.push(client)
    return client
  }),
}))

const newest = () => mockClients.at(-1)!
const answer = (client = newest()) => client.config.onConnect(undefined as never)
const lose = (client = newest()) => client.config.onWebSocketClose(undefined)
const after = (ms: number) => jest.advanceTimersByTime(ms)

let channel: UserWebsocket
const back = jest.fn()
observables.getSocketReconnectionObservable().subscribe(back)

beforeEach(() => {
  jest.useFakeTimers()
  mockClients.length = 0
  back.mockClear()
  setAuth({ id: 1, token: 't1' })
  setWebsocketDisonnectedTime('')
  channel = new UserWebsocket()
  channel.internetReachable = true
  channel.connect()
})

test('there is one connection, whoever asks for one', () => {
  channel.connect()
  answer()
  channel.connect()
  expect(mockClients).toHaveLength(1)
  lose()
  // The network comes back before the waiting attempt, which then has nothing left to do.
  channel.connect()
  answer()
  after(10_000)
  expect([mockClients.length, websocketConnected]).toEqual([2, true])
  // A late word of the first client says nothing about the second.
  lose(mockClients[0])
  expect([channel.connected, websocketConnected]).toEqual([true, true])
})

test('after several failures the pages hear once that the channel is back, and not at its first connection', () => {
  answer()
  expect(back).not.toHaveBeenCalled()
  for (let failures = 0; failures < 3; failures++) {
    lose()
    after(3000)
  }
  answer()
  expect([mockClients.length, back.mock.calls.length]).toEqual([4, 1])
})

test.each<[string, () => void, number]>([
  ['a sign-out while an attempt waits', () => (lose(), channel.disconnect()), 1],
  ['a sign-out during an attempt', () => channel.disconnect(), 1],
  ['a change of account', () => (answer(), channel.disconnect(true)), 2],
  ['a loss without a network', () => ((channel.internetReachable = false), lose()), 1],
  [
    'an attempt that can not even begin',
    () => {
      lose()
      jest.mocked(SockJS).mockImplementationOnce(() => {
        throw new Error('refused')
      })
      after(3000)
    },
    2,
  ],
])('%s', (_, happen, connections) => {
  happen()
  after(20_000)
  expect(mockClients).toHaveLength(connections)
})

test('silence is a loss where the server gives signs of life, and soon after a sleep', () => {
  const live = () => jest.mocked(SockJS).mock.results.at(-1)!.value.onheartbeat()
  answer()
  for (let pulses = 0; pulses < 10; pulses++) {
    live()
    after(25_000)
  }
  newest().hear('{}')
  after(55_000)
  expect([mockClients.length, websocketConnected]).toEqual([1, true])
  after(8000)
  answer()
  expect([mockClients.length, back.mock.calls.length]).toEqual([2, 1])
  const sleep = () => {
    jest.setSystemTime(Date.now() + 3600_000)
    after(5000)
  }
  sleep()
  live()
  after(10_000)
  expect(mockClients).toHaveLength(2)
  // A tab in the background looks once a minute, but hears all the same.
  jest.setSystemTime(Date.now() + 50_000)
  live()
  after(15_000)
  expect(mockClients).toHaveLength(2)
  sleep()
  after(8000)
  expect(mockClients).toHaveLength(3)
})

test('a server that never gives a sign of life is asked for one once', () => {
  answer()
  after(65_000)
  expect(mockClients).toHaveLength(2)
  answer()
  after(10 * 60_000)
  expect(mockClients).toHaveLength(2)
})

test('a connection over a former network is replaced at once', () => {
  answer()
  channel.renew()
  expect([mockClients.length, mockClients[0]!.deactivate.mock.calls.length]).toEqual([2, 1])
  answer()
  expect(back).toHaveBeenCalledTimes(1)
})

test('a connection that is made after the sign-out does not stay open', () => {
  channel.disconnect()
  answer()
  expect([newest().deactivate.mock.calls.length > 1, channel.connected]).toEqual([true, false])
})

test('a frame for everybody says nothing of how its reader stands', () => {
  answer()
  const heard = jest.fn()
  observables.getAssessmentObservable().subscribe(heard)
  newest().hear(
    '{"type":"classroom_assessment","data":{"questionaire":{"id":5,"participated":false,"absent":false,"result":null}}}',
  )
  expect(heard).toHaveBeenCalledWith({ questionaire: { id: 5 } })
})

test('frames reach their hub; what nobody knows changes nothing', async () => {
  answer()
  const draft = jest.fn()
  const names: unknown[] = []
  observables.getDraftedCourseObservable().subscribe(draft)
  const organization = jest.fn()
  observables.getOrganizationObservable().subscribe(organization)
  observables.getAppUserObservable().subscribe(() => names.push(user.firstName))
  newest().hear('{"type":"course_draft","data":{"course":{"id":5},"isCoursePublished":true}}')
  newest().hear('{"type":"user_profile","data":{"id":1,"firstName":"Asha"}}')
  newest().hear('{"type":"constructor","data":{}}')
  newest().hear('{"type":"organization","data":{"delete":true}}')
  newest().hear('<html>')
  expect(draft).toHaveBeenCalledWith({ course: { id: 5 }, isCoursePublished: false })
  expect(organization).not.toHaveBeenCalled()
  // Whoever hears of the new record also reads it from the session.
  expect([names, await storage.get('user')]).toEqual([['Asha'], { id: 1, firstName: 'Asha' }])
})
