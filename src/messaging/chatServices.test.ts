import * as classroomApi from '@/api/classroomChat'
import * as personalApi from '@/api/personalChat'
import { observables } from '@/core/hubs/observables'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { setAuth } from '@/core/user/session'
import type { ChatService } from './chat/target'
import { classroomChat } from './classroom/classroomChat'
import { personalChat } from './personal/personalChat'

jest.mock('@/api/classroomChat')
jest.mock('@/api/personalChat')

const heard: unknown[] = []
beforeAll(() => {
  observables.getMessageSeenObservable().subscribe((id) => heard.push(['seen', id]))
  personalChatObervables.getPersonalUserChatSeenObservable().subscribe((id) => heard.push(['seen', id]))
  observables
    .getClassroomMessageObservable()
    .subscribe(({ channelID, message }) => heard.push(['gone', channelID, message.messageID]))
  personalChatObervables
    .getPersonalUserChatMessageObservable()
    .subscribe(({ chatID, message }) => heard.push(['gone', chatID, message.messageID]))
  personalChatObervables
    .getLastChatMessageUpdateObservable()
    .subscribe(({ chat, delete: gone }) => heard.push(['last', chat.id, gone]))
})
beforeEach(() => {
  setAuth({ id: 1, token: 't' })
  heard.length = 0
})
const settled = () => new Promise((resolve) => setTimeout(resolve))

type Send = jest.MockedFunction<(...args: never[]) => Promise<unknown>>
const seen = (api: unknown) => api as Send
const message = { id: 5, messageID: 5 }

describe.each<[string, ChatService, Send, Send, unknown[]]>([
  [
    'a classroom',
    classroomChat(7),
    seen(classroomApi.setAllUnseenMsgAsSeenApi),
    seen(classroomApi.deleteClassroomMessagesApi),
    [['gone', 7, 5]],
  ],
  [
    'two people',
    personalChat({ chatID: 7, userInfo: { id: 2 } }),
    seen(personalApi.setChatMessageAsSeenApi),
    seen(personalApi.deleteChatMessagesApi),
    [
      ['gone', 7, 5],
      ['last', 7, true],
    ],
  ],
])('the chat of %s', (_of, chat, markSeen, remove, gone) => {
  test('counts as seen once the server says so', async () => {
    markSeen.mockRejectedValueOnce({ status: 500 })
    chat.markSeen()
    await settled()
    expect(heard).toEqual([])

    markSeen.mockResolvedValueOnce(null)
    chat.markSeen()
    await settled()
    expect(heard).toEqual([['seen', 7]])
  })

  test('loses a message only when the server has deleted it', async () => {
    const hide = () => () => undefined
    remove.mockRejectedValueOnce({ status: 500 })
    chat.remove([message], hide)
    await settled()
    expect(heard).toEqual([])

    remove.mockResolvedValueOnce({ message: 'Messages deleted successfully' })
    jest.mocked(personalApi.getChatLastMessageApi).mockResolvedValue({ id: 7 })
    chat.remove([message], hide)
    await settled()
    expect(heard).toEqual(gone)
  })
})
