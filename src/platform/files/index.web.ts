import { openDB } from 'idb'
import { blobFiles } from './blobFiles'

const day = 24 * 60 * 60 * 1000
interface Entry {
  blob: Blob
  time: number
}

const below = (folder: string) => IDBKeyRange.bound(folder, `${folder}\uffff`)

async function open() {
  const db = await openDB('files', 1, { upgrade: (opened) => void opened.createObjectStore('files') })
  // Nobody empties the cache of a page: what was opened yesterday goes now.
  for (let at = await db.transaction('files', 'readwrite').store.openCursor(below('/Cache/')); at;) {
    if (Date.now() - (at.value as Entry).time > day) await at.delete()
    at = await at.continue()
  }
  return db
}
let opening: ReturnType<typeof open> | undefined
const database = () =>
  (opening ??= open().catch((error: unknown) => {
    opening = undefined
    throw error
  }))

/** The browser's files are blobs that it keeps by their paths. */
export const files = blobFiles({
  get: async (path) => ((await (await database()).get('files', path)) as Entry | undefined)?.blob,
  async put(path, blob) {
    await (await database()).put('files', { blob, time: Date.now() } satisfies Entry, path)
  },
  async remove(path) {
    await (await database()).delete('files', path)
  },
  async removeBelow(folder) {
    await (await database()).delete('files', below(folder))
  },
})
