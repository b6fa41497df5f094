/*
 * Follows a text from `sendText` through the draft to its arrival or its return to the field, and
 * checks the queue of recordings that failed. The fake service parks each request in `sent`, so a
 * test decides when it is answered or refused. Drafts and session are the real modules and keep
 * their state between tests, which is why the user is changed before each one.
 */
import { act, renderHook } from '@testing-library/react-native'
import { getReplyTo, replyTo } from '@/core/chat/messageSelection'
import { getToasts } from '@/core/common/toast'
import { storage } from '@/core/kept/storage'
import { setAuth } from '@/core/user/session'
import type { ChatService } from '@/messaging/chat/target'
import type { ChatMessageRecord } from '@/records/chat'
import {
  hold,
  keepUnsent,
  noteMessages,
  takeUnsent,
  type,
  useDraft,
  useRecorded,
  useSentTexts,
} from './drafts'
import { sendText } from './send'

const chat = { kind: 'classroom', id: 5 } as const
const sent: { message: string; answer(stored: ChatMessageRecord): void; fail(): void }[] = []
const tell = jest.fn()
const service = {
  sendText: ({ message }) =>
    new Promise((answer, refuse) => sent.push({ message, answer, fail: () => refuse(new Error()) })),
  tell,
} as Pick<ChatService, 'sendText' | 'tell'> as ChatService
/**
 * Waits for a real timer, by which time the promises already due have run. Under fake timers it
 * would hang.
 */
const settled = () => act(async () => void (await new Promise((done) => setTimeout(done))))
/**
 * The ID is also the second, so 2 is later than 1; only a single digit makes a valid time.
 */
const stored = (messageID: number, message: string): ChatMessageRecord => ({
  messageID,
  body: { message },
  author: { id: 1 },
  time: `2026-03-05T10:00:0${messageID}Z`,
})
const open = () => renderHook(() => ({ field: useDraft(chat), onWay: useSentTexts(chat) })).result

let toasts: string[] = []
getToasts().subscribe(({ message }) => toasts.push(message))

beforeEach(async () => {
  await storage.remove('sentTexts')
  // Two users in a row make sure that there is a change, whoever the last test left signed in.
  setAuth({ id: 2 })
  setAuth({ id: 1 })
  sent.length = 0
  toasts = []
})

test('texts that fail come back in their order, before what was typed since', async () => {
  const page = open()
  const question = { messageID: 9 }
  replyTo(question, chat)
  act(() => void sendText(chat, service, 'one'))
  act(() => void sendText(chat, service, 'two'))
  expect(getReplyTo(chat)).toBeUndefined()
  expect(page.current.onWay.map(({ text }) => text)).toEqual(['one', 'two'])
  act(() => type(chat, 'three'))
  await settled()
  // `two` waits for `one` to finish, for three seconds at most.
  expect(sent).toHaveLength(1)
  sent[0]!.fail()
  await settled()
  sent[1]!.fail()
  await settled()
  expect(sent.map(({ message }) => message)).toEqual(['one', 'two'])
  expect(page.current).toEqual({ field: 'one\ntwo\nthree', onWay: [] })
  expect(getReplyTo(chat)).toBe(question)
})

test('nothing of it reaches the next user', async () => {
  void sendText(chat, service, 'one')
  void sendText(chat, service, 'two')
  await settled()
  setAuth({ id: 2 })
  sent[0]!.fail()
  await settled()
  // The turn of `two` came after the change of user, so it ended without a request.
  expect(sent).toHaveLength(1)
  expect(open().current.field).toBe('')
})

test('a message whose reply gets lost was sent once the chat shows it, before the failure or after it', async () => {
  const page = open()
  const old = stored(1, 'ok')
  act(() => noteMessages(chat, [old]))
  act(() => void sendText(chat, service, 'ok'))
  await settled()
  act(() => noteMessages(chat, [stored(2, 'ok'), old]))
  // The chat has shown the message already, so there is no text left to give back and no toast.
  sent[0]!.fail()
  await settled()
  expect([page.current, toasts]).toEqual([{ field: '', onWay: [] }, []])

  act(() => void sendText(chat, service, 'ok'))
  await settled()
  sent[1]!.fail()
  await settled()
  expect(page.current.field).toBe('ok')
  // Here the failure came first. Message 2 is already matched to the earlier text, so 3 is the one
  // that clears the field.
  act(() => noteMessages(chat, [stored(3, 'ok'), stored(2, 'ok'), old]))
  expect(page.current.field).toBe('')
})

test('a text without an answer comes back after a while, and goes when the answer comes at last', async () => {
  const page = open()
  await settled()
  jest.useFakeTimers()
  act(() => void sendText(chat, service, 'one'))
  await act(() => jest.advanceTimersByTimeAsync(29_000))
  expect(page.current.onWay).toHaveLength(1)
  // Makes 31 seconds in all, past the limit of 30.
  await act(() => jest.advanceTimersByTimeAsync(2000))
  expect(page.current).toEqual({ field: 'one', onWay: [] })
  // The request runs on after the text was given back, and its answer finds the returned copy by
  // its words.
  await act(async () => sent[0]!.answer(stored(2, 'one')))
  expect(page.current.field).toBe('')
  expect(tell).toHaveBeenLastCalledWith(stored(2, 'one'))
  jest.useRealTimers()
})

test('a text that came back stays when a key is pressed before the field of a phone has shown it', async () => {
  const page = open()
  await settled()
  jest.useFakeTimers()
  act(() => void sendText(chat, service, 'one'))
  await act(() => jest.advanceTimersByTimeAsync(0))
  act(() => type(chat, 'tw'))
  await act(async () => sent[0]!.fail())
  // `two` does not begin with `on`, which is `one` less its last letter, and no time has passed,
  // so the key counts as missed and `one` stays.
  act(() => type(chat, 'two'))
  expect(page.current.field).toBe('one\ntwo')
  // Now the field has it, and its user may change it.
  act(() => type(chat, 'one\ntwo!'))
  // The key before made `one` part of the typed text, so nothing returned is left to protect.
  act(() => type(chat, 'two!'))
  expect(page.current.field).toBe('two!')
  jest.useRealTimers()
})

test('recordings that fail wait for the recorder, one after the other', () => {
  const page = renderHook(() => useRecorded(chat)).result
  const [one, two] = ['one', 'two'].map((audioFile) => ({ file: { audioFile, duration: 1, uri: '' } }))
  act(() => keepUnsent(chat, one!))
  act(() => keepUnsent(chat, two!))
  act(() => void takeUnsent(chat))
  // Changes nothing: the recorder still holds `one`, and `two` keeps its place.
  act(() => void takeUnsent(chat))
  expect(page.current).toBe(one)
  act(() => hold(chat))
  act(() => void takeUnsent(chat))
  expect(page.current).toBe(two)
})

test('what was on its way when the app ended stands in the field at its next start', async () => {
  // Must be stored before the page opens, as the draft reads it once, when it is first followed
  // after a change of user.
  await storage.set('sentTexts', { owner: 1, chats: { 'classroom/5': [{ text: 'one', replyTo: '' }] } })
  const page = open()
  await settled()
  expect(page.current.field).toBe('one')
})
