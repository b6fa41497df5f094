import { ChannelMsgType } from '@/core/common/enums'
import type { ChatMessageRecord } from '@/records/chat'
import { copyPath } from './files/copies'
import { caughtUp, withNew, type Messages } from './order'
import { canShowDate, canShowTail } from './rows'
import { allRead, openingScroll, unreadAtOpening, withArrived, withoutDeleted } from './unread'

jest.mock('@/platform/files', () => require('@/platform/files/fake'))
jest.mock('@/platform/folder', () => ({ savedFilesFolder: () => '/Downloads' }))

const at = (messageID: number, time = `2026-03-02T10:00:${String(messageID).padStart(2, '0')}`) =>
  ({ messageID, messageType: ChannelMsgType.MESSAGE, author: { id: 1 }, time }) as ChatMessageRecord
const chat = (...ids: number[]): Messages => ids.map((id) => at(id))
const ids = (messages: Messages | undefined) => messages?.map(({ messageID }) => messageID)

test.each([
  ['the newest', at(5), [5, 4, 3, 1]],
  ['one that crossed another', at(2), [4, 3, 2, 1]],
  ['one with an old time', at(9, '2026-03-01T10:00:00'), [9, 4, 3, 1]],
  ['one that is held', at(3), [4, 3, 1]],
])('%s takes its place', (_, message, after) => expect(ids(withNew(chat(4, 3, 1), message))).toEqual(after))

test.each([
  ['new messages come, deleted ones go', [6, 5, 3], false, [6, 5, 3, 2, 1]],
  ['a page that is all there is counts alone', [6], true, [6]],
  ['a gap is told', [9, 8, 7], false, undefined],
])('after a lost connection: %s', (_, newest, isWhole, after) =>
  expect(ids(caughtUp(chat(5, 4, 3, 2, 1), chat(...newest), isWhole))).toEqual(after),
)

describe('what is unread', () => {
  const mine = { message: at(7), isMine: true, isWatched: false }
  const other = { message: at(8), isMine: false, isWatched: false }
  const newest = chat(3, 2, 1)

  test('at the opening', () => {
    expect(unreadAtOpening({ kind: 'classroom', unread: 120 }, newest).count).toBe(120)
    expect(unreadAtOpening({ kind: 'personal', unread: 2 }, newest)).toEqual({ count: 2, ids: [3, 2] })
    expect(unreadAtOpening({ kind: 'personal', unread: 9 }, newest).count).toBe(3)
  })

  test.each([
    ['classroom', other, 3],
    ['classroom', mine, 0],
    ['classroom', { ...other, isWatched: true }, 0],
    ['personal', other, 3],
    ['personal', mine, 2],
    ['personal', { ...mine, isWatched: true }, 0],
  ] as const)('after a message in a %s chat: %j', (kind, arrival, count) =>
    expect(withArrived({ kind }, { count: 2, ids: [5, 6] }, arrival).count).toBe(count),
  )

  test('a deleted message no longer counts', () => {
    const unread = withArrived({ kind: 'classroom' }, allRead, other)
    expect(withoutDeleted(unread, at(1)).count).toBe(1)
    expect(withoutDeleted(unread, other.message)).toEqual(allRead)
  })

  test.each([
    [2, 0, 1000],
    [25, 22, 1000],
    [70, 67, 1000],
    [71, 68, 2000],
    [150, 147, 3000],
  ])('%i scroll to %i after %i ms', (count, index, after) =>
    expect(openingScroll(count)).toEqual({ index, after }),
  )
})

test.each([
  ['the oldest', undefined, true, true],
  ['after the same author', at(1), false, false],
  ['after another author', { ...at(1), author: { id: 2 } }, false, true],
  ['after a message of an unknown kind', { ...at(1), messageType: 3 }, false, true],
  ['on another day', at(1, '2026-03-01T10:00:00Z'), true, true],
])('%s: the day and the tail', (_, older, day, tail) => {
  const messages = [at(2), ...(older ? [older] : [])]
  expect([canShowDate(at(2), 0, messages), canShowTail(messages, at(2), 0)]).toEqual([day, tail])
})

const file = (id: string, contentType: string, document: boolean) =>
  copyPath({
    ...at(1),
    contentType,
    body: { document, message: { originalFile: `https://x.example/f/${id}` } },
  })

test.each([
  ['a.plain?token=1/2', 'text/plain', true, 'Documents/a.txt'],
  ['a.pdf', 'application/pdf', true, 'Documents/a.pdf'],
  ['a.mpeg', 'audio/mpeg', true, 'Audio/a.mp3'],
  ['a', 'audio/mpeg', false, 'Audio/a.mp3'],
  ['a', 'image/png', false, undefined],
  ['', 'application/pdf', true, undefined],
  ['..', 'application/pdf', true, undefined],
  ['%2e%2e', 'application/pdf', true, undefined],
  ['..%2f..%2Fb', 'application/pdf', true, undefined],
  ['a%5Cb', 'application/pdf', true, undefined],
])('the copy of %j as %s', (id, type, document, name) =>
  expect(file(id, type, document)).toBe(name && `/Downloads/Messages/${name}`),
)
