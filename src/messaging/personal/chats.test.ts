/*
 * Tests the pure functions behind the list of chats: which chats remain, in which order, and with
 * which last message. Every case starts from the same three chats, so the functions must not
 * change the list they are given.
 */
import type { PersonalChatRecord } from '@/records/chat'
import { withChat, withLastMessage, withSeen } from './chats'

/**
 * The hour decides the place in the list. The message id equals the chat's id unless given, so a 7
 * in a result shows that the event's chat was taken over.
 */
const chat = (id: number, hour: number, messageID = id): PersonalChatRecord => ({
  id,
  lastUpdatedTime: `2026-03-02T${hour}:00:00`,
  lastMessage: { messageID },
  unseenMessages: 1,
})
/**
 * Already in order, latest first, so a case in which nothing changes can expect the same list.
 */
const chats = [chat(1, 12), chat(2, 11), chat(3, 10)]
const shown = (list: readonly PersonalChatRecord[]) =>
  list.map(({ id, lastMessage }) => [id, lastMessage?.messageID])

test.each([
  [
    'a changed one moves up',
    { chat: chat(3, 13, 7) },
    [
      [3, 7],
      [1, 1],
      [2, 2],
    ],
  ],
  [
    'a new one comes',
    { chat: chat(4, 13) },
    [
      [4, 4],
      [1, 1],
      [2, 2],
      [3, 3],
    ],
  ],
  [
    'a deleted one goes',
    { chat: chat(1, 12), delete: true },
    [
      [2, 2],
      [3, 3],
    ],
  ],
  ['a deleted one that isn’t listed changes nothing', { chat: chat(9, 13), delete: true }, shown(chats)],
])('chats: %s', (_, event, after) => expect(shown(withChat(chats, event))).toEqual(after))

// Chat 2 is held with last message 2. An older state of it is taken only after a deletion that
// names message 2, and the chat then sinks to the end; with 8 as the deleted id, the list stays.
test.each([
  [
    'a newer one counts',
    { chat: chat(2, 13, 7) },
    undefined,
    [
      [2, 7],
      [1, 1],
      [3, 3],
    ],
  ],
  ['an older one doesn’t', { chat: chat(2, 9, 7) }, undefined, shown(chats)],
  [
    'an older one does where the last was deleted',
    { chat: chat(2, 9, 7), delete: true },
    2,
    [
      [1, 1],
      [3, 3],
      [2, 7],
    ],
  ],
  ['another deletion changes nothing', { chat: chat(2, 9, 7), delete: true }, 8, shown(chats)],
  ['an unknown chat comes', { chat: chat(4, 9) }, undefined, [...shown(chats), [4, 4]]],
  ['an empty one doesn’t', { chat: { ...chat(4, 13), lastMessage: null } }, undefined, shown(chats)],
])('last messages: %s', (_, event, deleted, after) =>
  expect(shown(withLastMessage(chats, event, deleted))).toEqual(after),
)

// The id comes as the string '2' while the chat holds the number 2, and the other badges must stay
// at 1.
test('a chat that was read loses its badge', () =>
  expect(withSeen(chats, '2').map(({ unseenMessages }) => unseenMessages)).toEqual([1, 0, 1]))
