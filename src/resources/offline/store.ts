import { sameId } from '@/core/common/ids'
import { storage } from '@/core/kept/storage'
import type { Id } from '@/records/common'
import type { OfflineClassroomRecord, OfflineResourceRecord, OfflineResourcesRecord } from '@/records/offline'

type Summary = OfflineClassroomRecord['classroom']

// Everything in it is replaced, never changed in place.
let store: readonly OfflineResourcesRecord[] = []
/** What the key is known to hold; while that isn't the store, the store is newer. */
let written = store
let loaded = false

async function load() {
  const found = await storage.get('offlineResources')
  loaded = true
  if (Array.isArray(found) && store === written) store = written = found
}

/** Takes in what the device holds. What has changed meanwhile, or couldn't be written, stays. */
export const initOfflineClassroomResources = (): Promise<void> => load().catch(() => undefined)

/** To wait for before a change: one made on a store that isn't loaded would wipe out all earlier downloads. */
export const offlineResourcesLoaded = (): Promise<void> => (loaded ? Promise.resolve() : load())

/** A copy of the whole store, which the caller may change. */
export const getClassroomOfflineResources = (): OfflineResourcesRecord[] => JSON.parse(JSON.stringify(store))

/** One user's downloads as they now stand: to look at, not to change. */
export const downloadsOf = (userId: Id | undefined): readonly OfflineClassroomRecord[] =>
  store.find((held) => sameId(held.userId, userId))?.downloads ?? []

export const downloadsIn = (userId: Id | undefined, classroomId: Id): OfflineClassroomRecord | undefined =>
  downloadsOf(userId).find(({ classroom }) => sameId(classroom.id, classroomId))

export const findCopy = (userId: Id | undefined, classroomId: Id, resourceId: Id) =>
  downloadsIn(userId, classroomId)?.resources.find(({ id }) => sameId(id, resourceId))

/** Whether a download of any user of this device still names the file. */
export const isFileNamed = (path: string): boolean =>
  store.some(({ downloads }) =>
    downloads.some(
      ({ classroom, resources }) =>
        classroom.icon === path || resources.some(({ file }) => file?.originalFile === path),
    ),
  )

/** Resolves once the change is written. When it can't be, it stays in memory and goes with the next one. */
async function setDownloads(userId: Id, downloads: OfflineClassroomRecord[]) {
  const next = put(store, { userId, downloads }, (held) => held.userId)
  store = next
  await storage.set('offlineResources', next).then(
    () => void (written = next),
    () => undefined,
  )
}

/** Replaces the item with the same id; without one, the new item goes to the end. */
function put<T>(list: readonly T[], item: T, idOf: (item: T) => Id): T[] {
  const isIt = (held: T) => sameId(idOf(held), idOf(item))
  return list.some(isIt) ? list.map((held) => (isIt(held) ? item : held)) : [...list, item]
}

/** Adds the copy or replaces the one with its id, and brings what is known of its classroom up to date. */
export function putInOfflineResources(userId: Id, classroom: Summary, copy: OfflineResourceRecord) {
  const resources = put(downloadsIn(userId, classroom.id)?.resources ?? [], copy, ({ id }) => id)
  const downloads = put(downloadsOf(userId), { classroom, resources }, (held) => held.classroom.id)
  return setDownloads(userId, downloads)
}

/** Changes what is held of one classroom, if anything is; `undefined` removes it. */
async function change(
  userId: Id | undefined,
  classroomId: Id,
  next: (held: OfflineClassroomRecord) => OfflineClassroomRecord | undefined,
) {
  const held = downloadsIn(userId, classroomId)
  if (userId === undefined || !held) return
  const changed = next(held)
  await setDownloads(
    userId,
    downloadsOf(userId).flatMap((other) => (other === held ? (changed ?? []) : other)),
  )
}

export const updateClassroomInOfflineResources = (
  userId: Id | undefined,
  classroomId: Id,
  summary: Partial<Summary>,
) => change(userId, classroomId, (held) => ({ ...held, classroom: { ...held.classroom, ...summary } }))

export const updateDocumentOfClassroomOfflineResources = (
  userId: Id | undefined,
  classroomId: Id,
  copy: OfflineResourceRecord,
) =>
  change(userId, classroomId, (held) => ({
    ...held,
    resources: held.resources.map((old) => (sameId(old.id, copy.id) ? copy : old)),
  }))

export const removeClassroomInOfflineResources = (userId: Id | undefined, classroomId: Id) =>
  change(userId, classroomId, () => undefined)

/** The classroom goes with its last copy. */
export const removeDocumentOfClassroomOfflineResources = (
  userId: Id | undefined,
  classroomId: Id,
  resourceId: Id,
) =>
  change(userId, classroomId, (held) => {
    const resources = held.resources.filter(({ id }) => !sameId(id, resourceId))
    return resources.length ? { ...held, resources } : undefined
  })
