import { FakeParticipant, ScreenMode, UserActions, UserCommand } from '@/liveclass/conference/enums'
import type { BroadcastStatus, ParticipantRecord, Tracks } from '@/liveclass/conference/types'
import type { ClassroomRecord, LiveClassRecord, LiveClassroomDataRecord } from '@/records/classroom'
import { entryOf, stranger, without, withSpeakerInSight, type People } from './people'
import { afterMove, shownIn, withGrid, withLarge, withView } from './stage'

/** The one live class that the user is in, or was in last. */
export interface LiveClass {
  /** Its hosts and its number follow the service's records. */
  classroom: ClassroomRecord
  status: BroadcastStatus
  /** The user begins it; otherwise the user joins. */
  isStarter: boolean
  isWaitingForHost: boolean
  /** The user's conference id, once the conference is joined. */
  me: string
  /** Whom the class is drawn with, the user first. */
  people: People
  /** The same, with the old entries of those who have come back under a new id. */
  everybody: People
  /** Old entries of those who have come back and left. Whoever begins the class again may still meet them. */
  gone: readonly string[]
  broken: readonly string[]
  /** What each sends, by conference id; a shared screen has one of its own. */
  tracks: Readonly<Record<string, Tracks>>
  presenter: string
  /** Whom a host lets draw on the whiteboard. */
  drawers: readonly string[]
  /** The last one followed, by name and by name and sender: each presence of a sender repeats what it has said. */
  orders: Readonly<Record<string, string>>
  /** Whom the large video shows. */
  large: string
  isGrid: boolean
  isBoard: boolean
  /** Otherwise it is a small box above the pages. */
  isFull: boolean
}

export interface Order {
  name: string
  value: string
  /** Whom it concerns, for the right to draw. */
  about?: string
  sender: string
  /** Tells a new order from a repeated one; not all senders number theirs. */
  number?: string
}

export type LiveClassEvent =
  | { type: 'asked'; request: LiveClassroomDataRecord }
  | { type: 'status'; status: BroadcastStatus }
  | { type: 'record'; record: LiveClassRecord }
  | { type: 'loaded'; classroom: ClassroomRecord }
  | { type: 'host away' }
  | { type: 'ended' }
  // The conference
  | { type: 'joined'; me: string }
  | { type: 'arrived'; id: string }
  | { type: 'left'; id: string }
  | { type: 'line'; id: string; isBroken: boolean }
  | { type: 'announced'; who: ParticipantRecord }
  | { type: 'tracks'; id: string; change?(old: Tracks): Tracks }
  | { type: 'screen'; owner: string; id: string; kind: FakeParticipant }
  | { type: 'order'; order: Order }
  | { type: 'spoke'; id: string; visible: number; front: number }
  // The user
  | { type: 'large'; id: string }
  | { type: 'grid'; isGrid: boolean }
  | { type: 'full'; isFull: boolean }
  | { type: 'board'; isBoard: boolean }

const nobody: People = []
export const noClass: LiveClass = {
  classroom: { id: 0 },
  status: 'disconnected',
  isStarter: false,
  isWaitingForHost: false,
  me: '',
  people: nobody,
  everybody: nobody,
  gone: [],
  broken: [],
  tracks: {},
  presenter: '',
  drawers: [],
  orders: {},
  large: '',
  isGrid: false,
  isBoard: false,
  isFull: false,
}

const saidBy = ({ sender, value, about, number }: Order) => [sender, value, about, number].join(' ')
const keyOf = ({ name, sender }: Order) => `${name} ${sender}`
/** Who has given the order of this name that is in force, about whom, and its number. */
export function inForce({ orders }: LiveClass, name: string) {
  const [giver = '', , about, number] = orders[name]?.split(' ') ?? []
  return { giver, about, number }
}
/**
 * Whether an order is to be followed. Of two that are given at once, which reach everybody in another sequence, all
 * follow the one with the higher number, as long as its giver is there.
 */
export function isNews(now: LiveClass, order: Order) {
  const { name, about = '', sender, number } = order
  // Its sender has said it before. Without a number, only the last one of anybody tells.
  if (now.orders[number ? keyOf(order) : name] === saidBy(order)) return false
  const last = inForce(now, name)
  const isOlder = Number(number) < Number(last.number) || (number === last.number && sender < last.giver)
  return !isOlder || about !== last.about || !entryOf(now.everybody, last.giver)
}

/** Each is asked anew at the next board. */
function withoutDrawers(now: LiveClass): LiveClass {
  const { [UserCommand.WHITE_BOARD_TOOLBAR]: _, ...orders } = now.orders
  return { ...now, orders, drawers: now.drawers.length ? [] : now.drawers }
}

function withBoard(now: LiveClass, isBoard: boolean): LiveClass {
  if (isBoard) return withGrid({ ...now, isBoard, isFull: true }, false)
  const next = withoutDrawers({ ...now, isBoard })
  return now.isBoard ? withView(next, now.large, UserActions.NONE) : next
}

function follow(now: LiveClass, order: Order): LiveClass {
  const { name, value, about = '' } = order
  const said = saidBy(order)
  const next = { ...now, orders: { ...now.orders, [name]: said, [keyOf(order)]: said } }
  if (name === UserCommand.PRESENTER) return { ...next, presenter: value }
  if (name === UserCommand.WHITE_BOARD_TOOLBAR) {
    const others = now.drawers.filter((id) => id !== about)
    return { ...next, drawers: value === 'true' ? [...others, about] : others }
  }
  if (name !== UserCommand.SCREEN_MODE) return next
  // A board that is open may be small, or behind the grid: that is its viewer's choice.
  if (value === ScreenMode.WHITEBOARD_MODE) return now.isBoard ? next : withBoard(next, true)
  return value === ScreenMode.VIDEO_MODE ? withBoard(next, false) : next
}

/** Lists a shared screen as a participant of its own, right after its owner. */
function withScreen(now: LiveClass, { owner, id, kind }: Extract<LiveClassEvent, { type: 'screen' }>) {
  const parent = entryOf(now.everybody, owner)
  if (!parent || entryOf(now.everybody, id)) return now
  const screen = { ...parent, jitsiUserID: id, fakeParticipant: kind, token: '' }
  const everybody = now.everybody.flatMap((one) => (one === parent ? [one, screen] : [one]))
  const next = { ...now, everybody, tracks: { ...now.tracks, [id]: now.tracks[id] ?? [] } }
  if (kind !== FakeParticipant.RemoteScreenShare || now.large === id) return next
  return withLarge(withGrid(next, false), id)
}

function announced(now: LiveClass, who: ParticipantRecord): LiveClass {
  const { everybody, me, large } = now
  const id = who.jitsiUserID
  const known = entryOf(everybody, id)
  // Whoever still speaks isn't gone.
  if (known?.joinedTime && now.gone.includes(id))
    return announced({ ...now, gone: now.gone.filter((other) => other !== id) }, who)
  const isMyFirst = id === me && !known
  if (!isMyFirst && (!known || JSON.stringify(known) === JSON.stringify(who))) return now
  const others = everybody.map((one) => (one === known ? who : one))
  const next = { ...now, everybody: isMyFirst ? [who, ...others] : others }
  const shown = shownIn(next)
  if (!isMyFirst && shown.length === shownIn(now).length) return next
  // The large video follows somebody who is back.
  const follows = id !== me && !!entryOf(shown, id)
  const isLost = !entryOf(shown, large)
  const seen = !isLost ? next : follows ? withLarge(next, id) : afterMove(next, large, true)
  return withView(seen, id, UserActions.JOIN)
}

/** Whoever is replaced stays so when the newer entry goes. */
function withGone(now: LiveClass) {
  const old = now.everybody.filter((one) => !now.people.includes(one)).map(({ jitsiUserID }) => jitsiUserID)
  return old.length ? [...new Set([...now.gone, ...old])] : now.gone
}

function apply(now: LiveClass, event: LiveClassEvent): LiveClass {
  switch (event.type) {
    case 'asked': {
      const { classroom, type } = event.request
      const { gone } = now
      return { ...noClass, gone, classroom, status: 'init', isStarter: type === 'start', isFull: true }
    }
    case 'status':
      return now.status === 'disconnected' ? now : { ...now, status: event.status }
    case 'record': {
      const { jitsiBroadcasterID, broadcastingAdminID, broadcastID, liveClassHosts } = event.record
      const live = { jitsiBroadcasterID, broadcastingAdminID, liveClassHosts, broadcasting: true }
      const classroom = { ...now.classroom, ...live, broadcastID: broadcastID ?? now.classroom.broadcastID }
      // With other hosts nobody keeps the right to draw.
      return withoutDrawers({ ...now, classroom, isWaitingForHost: false })
    }
    case 'loaded':
      return { ...now, classroom: event.classroom }
    case 'host away':
      return { ...now, isWaitingForHost: true }
    case 'ended':
      return { ...noClass, gone: withGone(now), classroom: now.classroom }

    case 'joined': {
      const { me } = event
      const tracks = { ...now.tracks, [me]: now.tracks[me] ?? [] }
      // By now everybody is known; a presenter who has left before isn't.
      const presenter = entryOf(now.everybody, now.presenter) ? now.presenter : ''
      return { ...now, me, presenter, large: now.large || me, tracks }
    }
    case 'arrived': {
      const { id } = event
      const next = {
        ...now,
        everybody: [...now.everybody, stranger(id)],
        tracks: { ...now.tracks, [id]: [] },
      }
      return withView(afterMove(next, id, false), id, UserActions.JOIN)
    }
    case 'left': {
      const { id } = event
      const isNot = (other: string) => other !== id
      const next = {
        ...now,
        everybody: without(now.everybody, id),
        gone: withGone(now).filter(isNot),
        broken: now.broken.filter(isNot),
        drawers: now.drawers.filter(isNot),
        presenter: isNot(now.presenter) ? now.presenter : '',
      }
      if (!entryOf(now.people, id)) return next
      return withView(afterMove(next, id, true), id, UserActions.LEFT)
    }
    case 'line': {
      const others = now.broken.filter((id) => id !== event.id)
      return { ...now, broken: event.isBroken ? [...others, event.id] : others }
    }
    case 'announced':
      return announced(now, event.who)
    case 'tracks': {
      const { id, change } = event
      const old = now.tracks[id] ?? []
      return { ...now, tracks: { ...now.tracks, [id]: change ? change(old) : old } }
    }
    case 'screen':
      return withScreen(now, event)
    case 'order':
      return isNews(now, event.order) ? follow(now, event.order) : now
    case 'spoke': {
      const everybody = withSpeakerInSight(now.everybody, event.id, event)
      return everybody === now.everybody ? now : { ...now, everybody }
    }

    case 'large':
      return withLarge(now, event.id)
    case 'grid':
      return withGrid(now, event.isGrid)
    case 'full':
      return event.isFull === now.isFull
        ? now
        : { ...now, isFull: event.isFull, isGrid: event.isFull && now.isGrid }
    case 'board':
      return withBoard(now, event.isBoard)
  }
}

/** What has become of the class after an event. */
export function next(now: LiveClass, event: LiveClassEvent): LiveClass {
  const after = apply(now, event)
  const isSame = after.everybody === now.everybody && after.gone === now.gone
  return isSame ? after : { ...after, people: shownIn(after) }
}
