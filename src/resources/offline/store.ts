import { useEffect, useSyncExternalStore } from 'react'
import { sameId } from '@/core/common/ids'
import { subject } from '@/core/hubs/hub'
import { storage } from '@/core/kept/storage'
import { onOtherWindow } from '@/platform/store/otherWindows'
import type { Id } from '@/records/common'
import type { OfflineClassroomRecord, OfflineResourceRecord, OfflineResourcesRecord } from '@/records/offline'

type Summary = OfflineClassroomRecord['classroom']
type Store = readonly OfflineResourcesRecord[]
type Edit = (old: Store) => Store

// Everything in it is replaced, never changed in place.
let store: Store = []
let loaded = false
/** What the key doesn't hold yet: it goes with the next change that can be written. */
let pending: readonly Edit[] = []
const changes = subject<void>(false)

function show(next: Store) {
  store = next
  changes.publish()
}
/** What is stored, with what has changed since. */
const withPending = (found: unknown): Store =>
  pending.reduce((now, edit) => edit(now), Array.isArray(found) ? (found as Store) : [])

async function load() {
  const found = await storage.get('offlineResources')
  loaded = true
  show(withPending(found))
}

/** Takes in what the device holds. */
export const initOfflineClassroomResources = (): Promise<void> => load().catch(() => undefined)

onOtherWindow((key) => key === 'offlineResources' && initOfflineClassroomResources())

/** To wait for before something is looked up. */
export const offlineResourcesLoaded = (): Promise<void> => (loaded ? Promise.resolve() : load())

/** A copy of the whole store, which the caller may change. */
export const getClassroomOfflineResources = (): OfflineResourcesRecord[] => JSON.parse(JSON.stringify(store))

/** One user's downloads as they now stand: to look at, not to change. */
export const downloadsOf = (userId: Id | undefined): readonly OfflineClassroomRecord[] =>
  store.find((held) => sameId(held.userId, userId))?.downloads ?? none
const none: readonly OfflineClassroomRecord[] = []

export const downloadsIn = (userId: Id | undefined, classroomId: Id): OfflineClassroomRecord | undefined =>
  downloadsOf(userId).find(({ classroom }) => sameId(classroom.id, classroomId))

export const findCopy = (userId: Id | undefined, classroomId: Id, resourceId: Id) =>
  downloadsIn(userId, classroomId)?.resources.find(({ id }) => sameId(id, resourceId))

function subscribe(changed: () => void) {
  const subscription = changes.source.subscribe(changed)
  return () => subscription.unsubscribe()
}

/** What `read` finds in the store, whenever it changes. */
export function useOfflineStore<T>(read: () => T): T {
  useEffect(() => void offlineResourcesLoaded().catch(() => undefined), [])
  return useSyncExternalStore(subscribe, read, read)
}

/** Whether a download of any user of this device names the file; `but` isn't asked. */
export const isFileNamed = (path: string, but?: OfflineResourceRecord): boolean =>
  store.some(({ downloads }) =>
    downloads.some(
      ({ classroom, resources }) =>
        classroom.icon === path || resources.some((copy) => copy !== but && copy.file?.originalFile === path),
    ),
  )

/** Changes what the key holds at that moment, since another window may have changed it. */
async function change(edit: Edit) {
  pending = [...pending, edit]
  show(edit(store))
  let sent: readonly Edit[] = []
  await storage
    .change('offlineResources', (found) => {
      sent = pending
      const next = withPending(found)
      show(next)
      return next as OfflineResourcesRecord[]
    })
    .then(
      () => void (pending = pending.filter((one) => !sent.includes(one))),
      () => undefined,
    )
}

/** Replaces the item with the same id; without one, the new item goes to the end. */
function put<T>(list: readonly T[], item: T, idOf: (item: T) => Id): T[] {
  const isIt = (held: T) => sameId(idOf(held), idOf(item))
  return list.some(isIt) ? list.map((held) => (isIt(held) ? item : held)) : [...list, item]
}

/** Adds the copy or replaces the one with its id, and brings what is known of its classroom up to date. */
export const putInOfflineResources = (userId: Id, classroom: Summary, copy: OfflineResourceRecord) =>
  change((old) => {
    const downloads = old.find((held) => sameId(held.userId, userId))?.downloads ?? []
    const held = downloads.find((one) => sameId(one.classroom.id, classroom.id))
    const resources = put(held?.resources ?? [], copy, ({ id }) => id)
    return put(
      old,
      { userId, downloads: put(downloads, { classroom, resources }, (one) => one.classroom.id) },
      (one) => one.userId,
    )
  })

/** Changes what a user holds of one classroom, if anything is; `undefined` removes it. */
const changeClassroom = (
  userId: Id | undefined,
  classroomId: Id,
  next: (held: OfflineClassroomRecord) => OfflineClassroomRecord | undefined,
) =>
  change((old) =>
    old.map((one) =>
      sameId(one.userId, userId)
        ? {
            ...one,
            downloads: one.downloads.flatMap((held) =>
              sameId(held.classroom.id, classroomId) ? (next(held) ?? []) : held,
            ),
          }
        : one,
    ),
  )

export const updateClassroomInOfflineResources = (
  userId: Id | undefined,
  classroomId: Id,
  summary: Partial<Summary>,
) =>
  changeClassroom(userId, classroomId, (held) => ({ ...held, classroom: { ...held.classroom, ...summary } }))

export const updateDocumentOfClassroomOfflineResources = (
  userId: Id | undefined,
  classroomId: Id,
  resourceId: Id,
  part: Partial<OfflineResourceRecord>,
) =>
  changeClassroom(userId, classroomId, (held) => ({
    ...held,
    resources: held.resources.map((old) => (sameId(old.id, resourceId) ? { ...old, ...part } : old)),
  }))

export const removeClassroomInOfflineResources = (userId: Id | undefined, classroomId: Id) =>
  changeClassroom(userId, classroomId, () => undefined)

/** The classroom goes with its last copy. */
export const removeDocumentOfClassroomOfflineResources = (
  userId: Id | undefined,
  classroomId: Id,
  resourceId: Id,
) =>
  changeClassroom(userId, classroomId, (held) => {
    const resources = held.resources.filter(({ id }) => !sameId(id, resourceId))
    return resources.length ? { ...held, resources } : undefined
  })
