import { sameId } from '@/core/ids'
import { storage } from '@/core/storage'
import type { Id } from '@/records/common'
import type { OfflineClassroomRecord, OfflineResourceRecord, OfflineResourcesRecord } from '@/records/offline'

type Summary = OfflineClassroomRecord['classroom']

// Everything in it is replaced, never changed in place.
let store: readonly OfflineResourcesRecord[] = []
/** What the key is known to hold; while that isn't the store, the store is newer. */
let written = store
let loaded = false

async function load() {
  const before = store
  const found = await storage.get('offlineResources')
  loaded = true
  if (Array.isArray(found) && store === before && store === written) store = written = found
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

/** Whether a download of any user of this device still names the file. */
export const isFileNamed = (path: string): boolean =>
  store.some(({ downloads }) =>
    downloads.some(
      ({ classroom, resources }) =>
        classroom.icon === path || resources.some(({ file }) => file?.originalFile === path),
    ),
  )

/** Replaces the item with the same id; without one, the new item goes to the end. */
function put<T>(list: readonly T[], item: T, idOf: (item: T) => Id): T[] {
  const isIt = (held: T) => sameId(idOf(held), idOf(item))
  return list.some(isIt) ? list.map((held) => (isIt(held) ? item : held)) : [...list, item]
}

/** Resolves once the change is written. When it can't be, it stays in memory and goes with the next one. */
async function setDownloads(userId: Id, downloads: OfflineClassroomRecord[]) {
  const next = (store = put(store, { userId, downloads }, (held) => held.userId))
  await storage.set('offlineResources', next as OfflineResourcesRecord[]).then(
    () => (written = next),
    () => undefined,
  )
}

const setClassroom = (userId: Id, held: OfflineClassroomRecord) =>
  setDownloads(
    userId,
    put(downloadsOf(userId), held, ({ classroom }) => classroom.id),
  )

/** Adds the copy or replaces the one with its id, and brings its classroom's name, icon and time up to date. */
export const putInOfflineResources = (userId: Id, classroom: Summary, copy: OfflineResourceRecord) =>
  setClassroom(userId, {
    classroom,
    resources: put(downloadsIn(userId, classroom.id)?.resources ?? [], copy, ({ id }) => id),
  })

export async function updateClassroomInOfflineResources(
  userId: Id,
  classroomId: Id,
  changed: Partial<Summary>,
) {
  const held = downloadsIn(userId, classroomId)
  if (held) await setClassroom(userId, { ...held, classroom: { ...held.classroom, ...changed } })
}

export const removeClassroomInOfflineResources = (userId: Id, classroomId: Id) =>
  setDownloads(
    userId,
    downloadsOf(userId).filter(({ classroom }) => !sameId(classroom.id, classroomId)),
  )

/** The classroom goes with its last copy. */
export async function removeDocumentOfClassroomOfflineResources(userId: Id, classroomId: Id, resourceId: Id) {
  const held = downloadsIn(userId, classroomId)
  const resources = held?.resources.filter(({ id }) => !sameId(id, resourceId))
  if (!held || !resources) return
  await (resources.length
    ? setClassroom(userId, { ...held, resources })
    : removeClassroomInOfflineResources(userId, classroomId))
}
