import { act, renderHook } from '@testing-library/react-native'
import { getReplyTo, replyTo } from '@/core/common/messageSelection'
import { setAuth } from '@/core/user/session'
import type { ChatService } from '@/messaging/chat/target'
import { type, useDraft } from './drafts'
import { sendText } from './send'

const chat = { kind: 'classroom', id: 5 } as const
const sent: [message: string, answer: (isStored: boolean) => void][] = []
const service = {
  sendText: ({ message }) => new Promise((answer) => sent.push([message, answer])),
} as Pick<ChatService, 'sendText'> as ChatService
const settled = () => act(async () => void (await new Promise((done) => setTimeout(done))))

beforeEach(() => {
  setAuth({ id: 1 })
  type(chat, '')
  sent.length = 0
})

test('texts that fail come back in their order, before what was typed since', async () => {
  const field = renderHook(() => useDraft(chat))
  const question = { messageID: 9 }
  replyTo(question, chat)
  act(() => void sendText(chat, service, 'one'))
  act(() => void sendText(chat, service, 'two'))
  expect(getReplyTo(chat)).toBeUndefined()
  act(() => type(chat, 'three'))
  await settled()
  expect(sent).toHaveLength(1)
  sent[0]![1](false)
  await settled()
  sent[1]![1](false)
  await settled()
  expect(sent.map(([message]) => message)).toEqual(['one', 'two'])
  expect(field.result.current).toBe('one\ntwo\nthree')
  expect(getReplyTo(chat)).toBe(question)
})

test('nothing of it reaches the next user', async () => {
  void sendText(chat, service, 'one')
  void sendText(chat, service, 'two')
  await settled()
  setAuth({ id: 2 })
  sent[0]![1](false)
  await settled()
  expect(sent).toHaveLength(1)
  expect(renderHook(() => useDraft(chat)).result.current).toBe('')
})
