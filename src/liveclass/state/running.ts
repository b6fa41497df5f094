/*
 * Holds the one running class in `now` and replaces it through `tell`, which runs the reducer.
 * Components read it through `useLiveClass` and are woken by `changes`, while the observables tell
 * other listeners at once. When loaded, the module takes up a class already asked for and then
 * follows the page's observables.
 */
import { useSyncExternalStore } from 'react'
import { getLiveClassroomData } from '@/core/live/liveClassroomData'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { subject } from '@/core/hubs/hub'
import { broadcastObservables, largeVideoObservables } from './broadcastObservables'
import { next, noClass, type LiveClass, type LiveClassEvent } from './liveClass'

let now = noClass
const changes = subject<void>(false)
const { subscribe } = changes.source

/** A class of forty arrives in one go: what happens within this time is drawn together. */
const together = 50
let toldAt = 0
let timer: ReturnType<typeof setTimeout> | undefined
function draw() {
  clearTimeout(timer)
  timer = undefined
  toldAt = Date.now()
  changes.publish()
}

/**
 * Only changes confined to these fields may wait; a change of any other is drawn at once.
 */
const crowd = ['people', 'everybody', 'gone', 'broken', 'tracks', 'large'] as const
const isSameBut = (old: LiveClass, keys: readonly (keyof LiveClass)[]) =>
  (Object.keys(now) as (keyof LiveClass)[]).every((key) => keys.includes(key) || now[key] === old[key])

export const getLiveClass = () => now

/** Everything that happens to the running class comes through here. */
export function tell(event: LiveClassEvent) {
  const old = now
  now = next(old, event)
  if (now === old) return
  // If the last drawing was at 1000 ms, a change of `people` at 1020 waits until about 1070, and
  // later ones share that timer. An urgent change draws everything and clears it.
  if (!isSameBut(old, crowd) || Date.now() - toldAt >= together) draw()
  else timer ??= setTimeout(draw, together)

  if (now.people !== old.people || now.presenter !== old.presenter)
    broadcastObservables.triggerParticipantObservable()
  if (now.tracks !== old.tracks) broadcastObservables.triggerRemoteTrackChangeObservable()
  if (now.large !== old.large) largeVideoObservables.triggerLargeVideoUserObsevable(now.large)
}

/** One part of the running class; the component redraws when that part changes. */
export function useLiveClass<T>(select: (running: LiveClass) => T): T {
  const read = () => select(now)
  // `select` must return the same reference while nothing has changed: a new array or object at
  // each read would make React render without end.
  return useSyncExternalStore(listen, read, read)
}
const listen = (changed: () => void) => {
  const subscription = subscribe(changed)
  return () => subscription.unsubscribe()
}

const ask = (request = getLiveClassroomData()) => request && tell({ type: 'asked', request })
ask()
ClassroomPageObservables.getLiveClassroomDataObservable().subscribe(ask)
ClassroomPageObservables.getGridViewToggledObservable().subscribe((isGrid) => tell({ type: 'grid', isGrid }))
ClassroomPageObservables.getLiveClassFullscreenObservable().subscribe((isFull) =>
  tell({ type: 'full', isFull }),
)
ClassroomPageObservables.getWhiteboardScreenSharingObservable().subscribe(({ whiteboardScreen }) =>
  tell({ type: 'board', isBoard: whiteboardScreen }),
)
