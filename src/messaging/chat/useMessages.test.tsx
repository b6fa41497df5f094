import { act, renderHook } from '@testing-library/react-native'
import { subject } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { setAuth } from '@/core/user/session'
import type { ChatEvent } from '@/core/hubs/chatMessages'
import type { ChatMessageRecord } from '@/records/chat'
import type { ChatService } from './target'
import { useMessages } from './useMessages'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/platform/folder', () => ({ savedFilesFolder: () => '/Downloads' }))

const message = (messageID: number, author = 2): ChatMessageRecord => ({
  messageID,
  author: { id: author },
  time: `2026-03-02T10:00:${messageID}`,
})
const settled = () => act(async () => void (await new Promise((done) => setTimeout(done))))

async function open({ isWatched = true, unread = 0 } = {}) {
  setAuth({ id: 1 })
  const server = { messages: [12, 11, 10].map((id) => message(id)) }
  const events = subject<ChatEvent>(false)
  const shows: (() => void)[] = []
  const service = {
    size: 3,
    load: jest.fn(async (_index: number, size: number) => ({
      body: server.messages.slice(0, size),
      length: server.messages.length,
    })),
    listen(heard) {
      const subscription = events.source.subscribe(heard)
      return () => subscription.unsubscribe()
    },
    markSeen: jest.fn(),
    remove: (messages, hide) => void shows.push(...messages.map(hide)),
  } satisfies Partial<ChatService> as unknown as ChatService
  const chat = { kind: 'classroom', id: 5, unread, canWrite: true } as const
  const { result, rerender, unmount } = renderHook(
    (props: { isWatched: boolean }) => useMessages(chat, service, props.isWatched),
    { initialProps: { isWatched } },
  )
  await settled()
  return {
    server,
    service,
    shows,
    watch: (now: boolean) => rerender({ isWatched: now }),
    leave: unmount,
    hear: (event: ChatEvent) => act(() => events.publish(event)),
    shown: () => result.current.messages.map(({ messageID }) => messageID),
    unread: () => result.current.unread,
  }
}

test('a message counts once: seen by whoever looks, unread for whoever is away', async () => {
  const chat = await open({ unread: 2 })
  expect(chat.unread()).toBe(2)
  expect(chat.service.markSeen).toHaveBeenCalledTimes(1)
  chat.hear({ message: message(13) })
  chat.hear({ message: message(13) })
  chat.hear({ message: message(14, 1) })
  expect(chat.shown()).toEqual([14, 13, 12, 11, 10])
  expect(chat.unread()).toBe(0)
  expect(chat.service.markSeen).toHaveBeenCalledTimes(2)
  chat.watch(false)
  chat.hear({ message: message(15) })
  expect(chat.unread()).toBe(1)
  chat.watch(true)
  expect(chat.unread()).toBe(0)
  expect(chat.service.markSeen).toHaveBeenCalledTimes(3)
})

test('what happened while the channel was down appears, without what happens meanwhile being lost', async () => {
  const chat = await open({ isWatched: false })
  chat.hear({ message: message(13) })
  chat.server.messages = [13, 12, 10, 9].map((id) => message(id))
  act(() => observables.triggerSocketReconnectionObservable(true))
  chat.hear({ message: message(14) })
  await settled()
  expect(chat.shown()).toEqual([14, 13, 12, 10, 9])
  expect(chat.unread()).toBe(2)
  const newer = Array.from({ length: 9 }, (_, at) => message(29 - at))
  chat.server.messages = newer
  chat.watch(true)
  act(() => observables.triggerSocketReconnectionObservable(true))
  await settled()
  expect(chat.shown()).toEqual([29, 28, 27])
  expect(chat.service.markSeen).toHaveBeenCalledTimes(2)

  // Whoever has left in the meantime has seen nothing.
  chat.server.messages = [message(30), ...newer]
  act(() => observables.triggerSocketReconnectionObservable(true))
  chat.leave()
  await settled()
  expect(chat.service.markSeen).toHaveBeenCalledTimes(2)
})

test('a deleted message hides at once and comes back when the server keeps it', async () => {
  const chat = await open()
  const remove = (chatID: number) =>
    act(() =>
      ClassroomPageObservables.triggerDeletedMessagesObservables({
        chatID,
        page: 'classroom-chat',
        messages: [message(11)],
      }),
    )
  remove(6)
  expect(chat.shown()).toEqual([12, 11, 10])
  remove(5)
  expect(chat.shown()).toEqual([12, 10])
  act(() => chat.shows.forEach((show) => show()))
  expect(chat.shown()).toEqual([12, 11, 10])
})
