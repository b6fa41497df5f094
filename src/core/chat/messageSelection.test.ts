import * as clipboard from '@/platform/clipboard'
import type { ChatMessageRecord } from '@/records/chat'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { MessageAttachObservables } from '@/core/hubs/messageAttachObservables'
import * as selection from './messageSelection'
import { setUser } from '@/core/user/session'

const mine = { id: 7, firstName: 'Asha', lastName: 'Rao' }
const message = (messageID: number | string, more: Partial<ChatMessageRecord> = {}): ChatMessageRecord => ({
  messageID,
  contentType: 'text/plain',
  body: { message: `text ${messageID}` },
  author: mine,
  ...more,
})
const photo = (messageID: number, description?: string) =>
  message(messageID, { contentType: 'image/png', body: { message: { originalFile: 'x' }, description } })

const heard: unknown[] = []
const listen = (name: string, get: () => { subscribe(heard: (value: unknown) => void): unknown }) =>
  get().subscribe((value) => heard.push([name, value]))
listen('count', ClassroomPageObservables.getSelectedMsgsCountObservable)
listen('none', ClassroomPageObservables.getUnSelectAllMessagesObservables)
listen('deleted', ClassroomPageObservables.getDeleteMessageObservables)
listen('reply', MessageAttachObservables.getSelectedMessageToReplyObservable)

beforeEach(() => {
  setUser(mine)
  selection.clearSelectedMessages()
  heard.length = 0
})

test('a long press starts a selection, taps change it, and it is announced', () => {
  expect(selection.onMessagePress(message(1))).toBe(false)
  expect(selection.onMessageLongPress(message(1))).toBe(true)
  expect(selection.onMessageLongPress(message(2))).toBe(false)
  expect(selection.onMessagePress(message(2))).toBe(true)
  selection.onMessagePress(message('2'))
  selection.onMessagePress(message(1))
  expect(selection.isMesssagesSelected()).toBe(false)
  expect(heard).toEqual([1, 2, 1, 0].map((count) => ['count', count]))
})

test('the selection is listed by number, deleted as a whole, and the newest message remembered', () => {
  selection.onMessageLongPress(message('b', { time: '2026-01-02T10:00:00' }))
  selection.onMessagePress(message(10, { time: '2026-01-02T09:00:00' }))
  selection.onMessagePress(message(9, { time: '2026-01-02T11:00:00Z' }))
  selection.replyToSelectedMessage()
  heard.splice(0, 3)
  selection.deleteSelectedMessages('user-chat', 4)
  expect(heard).toMatchObject([
    ['reply', { messageID: 9 }],
    ['deleted', { chatID: 4, page: 'user-chat', messages: [9, 10, 'b'].map((messageID) => ({ messageID })) }],
    ['count', 0],
    ['none', true],
  ])
  expect(selection.getLastMessageDeleted()).toBe(9)
})

test('two open chats share neither selection nor reply', () => {
  const below = { kind: 'classroom', id: 1 } as const
  const above = { kind: 'personal', id: '1' } as const
  selection.onMessageLongPress(message(1), below)
  expect(selection.isMesssagesSelected({ ...below, id: '1' })).toBe(true)
  expect(selection.isMesssagesSelected(above)).toBe(false)
  selection.replyToSelectedMessage(below)
  selection.unselectAllMessages(below)
  expect(heard).toEqual([])
})

test.each([
  [[photo(1, 'Our trip')], 'Our trip'],
  [[photo(1)], undefined],
  [[message(1), photo(2, 'Our trip')], 'Asha Rao : text 1\nAsha Rao : Our trip\n'],
])('copying takes texts and captions', (messages, copied) => {
  const write = jest.spyOn(clipboard, 'writeClipboard').mockReset().mockResolvedValue()
  selection.onMessageLongPress(messages[0]!)
  messages.slice(1).forEach((more) => selection.onMessagePress(more))
  expect(selection.canShowCopyMsgButton()).toBe(copied !== undefined)
  selection.copyMessageToClipboard()
  expect(write.mock.calls).toEqual(copied === undefined ? [] : [[copied]])
})

test("only an administrator deletes others' messages", () => {
  selection.onMessageLongPress(message(1))
  expect(selection.canShowDeleteMsgButton('FOLLOWER')).toBe(true)
  selection.onMessagePress(message(2, { author: { id: 8 } }))
  expect([
    selection.canShowDeleteMsgButton('BROADCASTER'),
    selection.canShowDeleteMsgButton('ADMIN'),
  ]).toEqual([false, true])
})

test('authors keep their colour', () => {
  expect([13, '13', -1, undefined].map(selection.getRandomColor)).toEqual([
    '#f498ad',
    '#f498ad',
    '#222c31',
    '#222c31',
  ])
})
