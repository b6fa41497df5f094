/*
 * Builds the file operations of a browser on any store that maps paths to blobs. Strings beginning
 * with "/" are looked up in the store, and others are fetched as addresses. Object URLs are made
 * on demand and kept by path, so every change to a path has to go through `put` or `remove`, which
 * revoke them.
 */
import type { PickedFileRecord } from '@/records/common'
import { shownAs } from '@/platform/mimeTypes'
import { heldName } from './held'
import { readBody } from './readBody'
import type { Files } from './types'

/** Where blobs lie by their path: a browser has no files of its own. */
export interface BlobStore {
  get(path: string): Promise<Blob | undefined>
  put(path: string, blob: Blob): Promise<void>
  remove(path: string): Promise<void>
  removeBelow(folder: string): Promise<void>
}

const isPath = (file: string) => file.startsWith('/')

/** Opened in a tab of its own, a page or a drawing with scripts would run as the app. */
const harmless = (blob: Blob) => new Blob([blob], { type: shownAs(blob.type) ?? 'application/octet-stream' })

export function blobFiles(store: BlobStore): Files & {
  blob(file: string | PickedFileRecord): Promise<Blob>
} {
  const addresses = new Map<string, string>()

  function forget(path: string) {
    const address = addresses.get(path)
    if (address) URL.revokeObjectURL(address)
    addresses.delete(path)
  }
  // The old object URL would go on showing the old bytes, so it is dropped before the new ones are
  // stored.
  async function put(path: string, blob: Blob) {
    forget(path)
    await store.put(path, blob)
  }
  async function remove(path: string) {
    forget(path)
    await store.remove(path)
  }
  async function stored(path: string): Promise<Blob> {
    const blob = await store.get(path)
    if (!blob) throw new Error('No such file')
    return blob
  }
  // Takes a record's own bytes if they are still a Blob, otherwise what its `uri` leads to.
  async function blob(file: string | PickedFileRecord): Promise<Blob> {
    // A record that went through JSON has lost its bytes.
    if (typeof file !== 'string') return file.blob instanceof Blob ? file.blob : blob(file.uri)
    return isPath(file) ? stored(file) : (await fetch(file)).blob()
  }
  async function keep(file: string | PickedFileRecord, name: string): Promise<string> {
    const path = `/${heldName(name)}`
    await put(path, await blob(file))
    return path
  }

  return {
    blob,
    cacheFolder: () => '/Cache',
    exists: async (path) => !!(await store.get(path)),
    // A file that can't be read has size 0 instead of an error.
    size: async (path) => (await blob(path).catch(() => undefined))?.size ?? 0,
    readText: async (path) => (await stored(path)).text(),
    async move(from, to) {
      await put(to, await stored(from))
      await remove(from)
    },
    copy: async (from, to) => put(to, await blob(from)),
    remove,
    async clearBrowser(folder) {
      for (const path of addresses.keys()) if (path.startsWith(folder)) forget(path)
      await store.removeBelow(folder)
    },
    async address(file) {
      if (!isPath(file)) return file
      // A path keeps one URL until it is forgotten, so asking twice makes no second one.
      const held = addresses.get(file) ?? URL.createObjectURL(harmless(await stored(file)))
      addresses.set(file, held)
      return held
    },
    // The bytes are taken out of the record and stored, leaving a `uri` that survives JSON. The
    // thumbnail gets a path of its own.
    async hold({ blob: bytes, ...file }) {
      return {
        ...file,
        uri: await keep({ ...file, blob: bytes }, file.name),
        ...(file.thumbnail ? { thumbnail: await keep(file.thumbnail, 'thumbnail') } : {}),
      }
    },
    // The body is stored whatever the status, so a caller must look at `status` before using the
    // file.
    async receive({ url, method, headers, body, path, onBytes, signal }) {
      const reply = await fetch(url, { method, headers, body, signal, cache: 'no-store' })
      await put(path, await readBody(reply, onBytes))
      return { status: reply.status, type: reply.headers.get('Content-Type') ?? '' }
    },
  }
}
