/*
 * Checks the class's state by folding lists of events through `next`, with no conference or screen
 * behind it. Small builders make the events, `begin` brings a class of three to life, and `after`
 * plays further events on top of it. The table compares only the fields that a row names, while
 * the last test follows one person through a lost line, a return and a new start.
 */
import type { ParticipantRecord, Tracks } from '@/liveclass/conference/types'
import { next, noClass, type LiveClass, type LiveClassEvent } from './liveClass'
import { stranger } from './people'

const classroom = { id: 501, broadcastID: 7, liveClassHosts: [{ userID: 104 }] }
/**
 * The entry is known by `id`, which also serves as first name. Apart from the user's own, an
 * announcement counts only for an id that has arrived, so it has to come after `arrived`.
 */
const named = (id: string, more: Partial<ParticipantRecord> = {}): LiveClassEvent => ({
  type: 'announced',
  who: { ...stranger(id), firstName: id, ...more },
})
const come = (...ids: string[]): LiveClassEvent[] =>
  ids.flatMap((id) => [{ type: 'arrived', id } as const, named(id)])
/**
 * Without a number, an order counts as repeated if it equals the last one of that name from the
 * same sender. With one, it is compared with that sender's own last order.
 */
const say = (
  name: string,
  value: string,
  about?: string,
  sender = 'host',
  number?: string,
): LiveClassEvent => ({
  type: 'order',
  order: { name, value, about, sender, number },
})
/**
 * The number decides between two hosts; if it is equal, the sender whose id sorts later wins. With
 * 6 from both, "pupil" beats "host", whichever arrives first.
 */
const numbered = (value: string, sender: string, number: number) =>
  say('screen_mode', value, undefined, sender, String(number))
const board = say('screen_mode', 'whiteboard')
const video = say('screen_mode', 'video')
const letDraw = say('white_board_toolbar', 'true', 'me')
const small: LiveClassEvent = { type: 'full', isFull: false }
const full: LiveClassEvent = { type: 'full', isFull: true }
const large: LiveClassEvent = { type: 'grid', isGrid: false }
const record: LiveClassEvent = {
  type: 'record',
  record: { channelID: 501, broadcastID: 8, broadcastingAdminID: 104, liveClassHosts: [] },
}
/**
 * The part of "host-v1" before the dash ties the screen to its owner, so both are hidden together.
 * The first event makes it large, but only the desktop track of the second lets it hold that
 * place.
 */
const screen: LiveClassEvent[] = [
  { type: 'screen', owner: 'host', id: 'host-v1', kind: 'RemoteScreenShare' },
  {
    type: 'tracks',
    id: 'host-v1',
    // The cast is enough because the reducer asks a track for nothing but its video type.
    change: () => [{ getVideoType: () => 'desktop' }] as unknown as Tracks,
  },
]

/** A student in a class with its host and one more. */
const begin: LiveClassEvent[] = [
  { type: 'asked', request: { classroom, type: 'join' } },
  { type: 'joined', me: 'me' },
  named('me'),
  ...come('host', 'pupil'),
]
/**
 * `asked` must come first: it sets `isFull`, and without that `withGrid` would refuse every grid.
 * After `begin` the host is large, as the first to come after the user, and the third person has
 * turned the grid on.
 */
const after = (...events: LiveClassEvent[]) => [...begin, ...events].reduce(next, noClass)

test.each<[string, LiveClassEvent[], Partial<LiveClass>]>([
  ['three are shown in a grid', [], { isGrid: true, large: 'host' }],
  ['two are not', [{ type: 'left', id: 'pupil' }], { isGrid: false }],
  [
    'the small box shows one participant, also when somebody comes',
    [small, ...come('late')],
    { isGrid: false },
  ],
  ['and it shows one after it has grown again', [small, full], { isGrid: false, isFull: true }],
  ['the whiteboard fills the screen', [small, board], { isBoard: true, isGrid: false, isFull: true }],
  ['an order that is only repeated moves nobody', [board, small, board], { isBoard: true, isFull: false }],
  [
    'nor one that another host gives again',
    [board, small, say('screen_mode', 'whiteboard', undefined, 'pupil')],
    { isBoard: true, isFull: false },
  ],
  ['nor does it change a view that somebody has chosen', [board, video, large, video], { isGrid: false }],
  ['a board can be opened again', [board, video, board], { isBoard: true }],
  [
    'what a host’s presence repeats closes nobody else’s board',
    [numbered('video', 'host', 2), numbered('whiteboard', 'pupil', 3), numbered('video', 'host', 2)],
    { isBoard: true },
  ],
  [
    'but a new order of the same words does',
    [numbered('video', 'host', 2), numbered('whiteboard', 'pupil', 3), numbered('video', 'host', 4)],
    { isBoard: false },
  ],
  // Of two orders at once each has arrived first somewhere.
  ...[
    [numbered('whiteboard', 'host', 5), numbered('video', 'pupil', 6)],
    [numbered('whiteboard', 'pupil', 5), numbered('video', 'host', 6)],
    [numbered('whiteboard', 'host', 6), numbered('video', 'pupil', 6)],
  ].flatMap((both, at): [string, LiveClassEvent[], Partial<LiveClass>][] => [
    [`all follow the same of two orders at once (${at})`, both, { isBoard: false }],
    [`in whatever sequence they come (${at})`, both.toReversed(), { isBoard: false }],
  ]),
  [
    'the order of somebody who has left gives way to any',
    [numbered('video', 'host', 6), { type: 'left', id: 'host' }, numbered('whiteboard', 'pupil', 5)],
    { isBoard: true },
  ],
  [
    'nobody presents once the presenter has left',
    [say('presenter', 'pupil'), { type: 'left', id: 'pupil' }],
    { presenter: '' },
  ],
  ['a host lets somebody draw', [board, letDraw], { drawers: ['me'] }],
  ['and takes it back', [board, letDraw, say('white_board_toolbar', 'false', 'me')], { drawers: [] }],
  ['the right ends with the board', [board, letDraw, video, board], { drawers: [] }],
  ['with other hosts', [board, letDraw, record], { drawers: [], isBoard: true }],
  [
    'and with the class',
    [board, letDraw, { type: 'ended' }],
    { drawers: [], isBoard: false, status: 'disconnected' },
  ],
  ['it stays while the grid is shown', [board, letDraw, { type: 'grid', isGrid: true }], { drawers: ['me'] }],
  ['the host’s return ends the wait', [{ type: 'host away' }, record], { isWaitingForHost: false }],
  [
    'a shared screen keeps the large video',
    [...screen, { type: 'large', id: 'pupil' }],
    { large: 'host-v1' },
  ],
  [
    'an ended class stays ended',
    [{ type: 'ended' }, { type: 'status', status: 'connected' }],
    { status: 'disconnected' },
  ],
])('%s', (_, events, expected) => expect(after(...events)).toMatchObject(expected))

test('who comes back stands once, with the large video, until the server has dropped the lost line', () => {
  // The shared token makes two ids one person, and the later `joinedTime` decides which entry is
  // shown. The minute must be a single digit, since the zero before it is fixed.
  const at = (minute: number) => ({ token: 'a', joinedTime: `Thu Dec 24 2026 10:0${minute}:00 GMT+0000` })
  const events = [...screen, { type: 'large', id: 'host-v1' } as const, ...come('again')]
  // "host" joined at 10:01 and "again" at 10:02, so "host" is hidden, and "host-v1" with it. The
  // large video has then lost whom it showed and moves to "again".
  const back = after(named('host', at(1)), ...events, named('again', at(2)))
  const ids = ({ people }: LiveClass) => people.map(({ jitsiUserID }) => jitsiUserID).join(' ')
  expect(ids(back)).toBe('me pupil again')
  expect(back.large).toBe('again')
  const chosen = next(back, large)
  // "host" is no longer in `people`, so its leaving skips `withView`. Otherwise three people would
  // bring back the grid that was just turned off.
  expect(next(chosen, { type: 'left', id: 'host' })).toMatchObject({ isGrid: false, large: 'again' })
  // Who comes later hears of the two in any order.
  expect(ids(after(...come('again'), named('again', at(2)), named('host', at(1))))).toBe('me pupil again')
  // Who leaves then is gone, also for whoever begins the class again and meets the lost line.
  const left = next(back, { type: 'left', id: 'again' })
  expect(ids(left)).toBe('me pupil')
  // `ended` and `asked` both carry `gone` over, so the old id stays hidden in the new class. Its
  // new entry has no `joinedTime` before this announcement, which therefore doesn't count as
  // speaking again.
  const lost: LiveClassEvent[] = [{ type: 'arrived', id: 'host' }, named('host', at(1))]
  expect(ids([{ type: 'ended' } as const, ...begin.slice(0, 3), ...lost].reduce(next, back))).toBe('me')
  // A line that speaks again isn't lost.
  expect(ids(next(left, named('host', at(3))))).toBe('me host host-v1 pupil')
})
