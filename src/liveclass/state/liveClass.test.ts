import type { ParticipantRecord, Tracks } from '@/liveclass/conference/types'
import { next, noClass, type LiveClass, type LiveClassEvent } from './liveClass'
import { stranger } from './people'

const classroom = { id: 501, broadcastID: 7, liveClassHosts: [{ userID: 104 }] }
const named = (id: string, more: Partial<ParticipantRecord> = {}): LiveClassEvent => ({
  type: 'announced',
  who: { ...stranger(id), firstName: id, ...more },
})
const come = (...ids: string[]): LiveClassEvent[] =>
  ids.flatMap((id) => [{ type: 'arrived', id } as const, named(id)])
const say = (name: string, value: string, about?: string, sender = 'host'): LiveClassEvent => ({
  type: 'order',
  order: { name, value, about, sender },
})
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
const screen: LiveClassEvent[] = [
  { type: 'screen', owner: 'host', id: 'host-v1', kind: 'RemoteScreenShare' },
  {
    type: 'tracks',
    id: 'host-v1',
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
  ['nor does it change a view that somebody has chosen', [board, video, large, video], { isGrid: false }],
  ['a board can be opened again', [board, video, board], { isBoard: true }],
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

test('a copied marker makes nobody vanish; a broken entry gives way, and comes back with its line', () => {
  const twice = after(named('host', { token: 'a' }), ...come('again'), named('again', { token: 'a' }))
  const ids = ({ people }: LiveClass) => people.map(({ jitsiUserID }) => jitsiUserID).join(' ')
  expect(ids(twice)).toBe('me host pupil again')
  const broken = next(twice, { type: 'line', id: 'host', isBroken: true })
  expect(ids(broken)).toBe('me pupil again')
  expect(ids(next(broken, { type: 'line', id: 'host', isBroken: false }))).toBe('me host pupil again')
})
