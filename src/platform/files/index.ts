/*
 * Keeps files on the phone's disk through the blob library. Each path or address from a caller
 * first goes through `placeOf`, and whatever writes a file makes its folder beforehand. Held files
 * are copied under the documents folder, and downloads go straight to their path or are handed to
 * `receiveOutliving`.
 */
import blobUtil from 'react-native-blob-util'
import type { PickedFileRecord } from '@/records/common'
import { heldName } from './held'
import { receiveOutliving } from './outliving'
import { fileAddress, placeOf } from './paths'
import type { Files } from './types'

const { fs } = blobUtil

async function remove(file: string) {
  const path = await placeOf(file)
  if ((await fs.exists(path)) && !(await fs.isDir(path))) await fs.unlink(path)
}

/**
 * Header names may come in any case, so "content-type" and "Content-Type" both match.
 */
const typeIn = (headers: Record<string, string | null>) =>
  Object.entries(headers).find(([name]) => name.toLowerCase() === 'content-type')?.[1] ?? ''

async function makeFolderOf(path: string) {
  const folder = path.slice(0, path.lastIndexOf('/'))
  if (await fs.exists(folder)) return
  // Two files that begin a folder together: the second one finds it made.
  await fs.mkdir(folder).catch(async (error: unknown) => {
    // A failure counts only if the folder is still missing afterwards.
    if (!(await fs.exists(folder))) throw error
  })
}

/**
 * An earlier file at the target is removed before the copying, so a copy that fails leaves the
 * target without it.
 */
async function copy(from: string, to: string) {
  const path = await placeOf(to)
  await makeFolderOf(path)
  await remove(to)
  await fs.cp(await placeOf(from), path)
}

async function keep(file: string, name: string): Promise<string> {
  const path = `${fs.dirs.DocumentDir}/${heldName(name)}`
  await copy(file, path)
  return fileAddress(path)
}

export const files: Files = {
  cacheFolder: () => fs.dirs.CacheDir,
  exists: async (path) => fs.exists(await placeOf(path)),
  size: async (path) =>
    fs.stat(await placeOf(path)).then(
      ({ size }) => Number(size),
      () => 0,
    ),
  readText: async (path) => fs.readFile(await placeOf(path), 'utf8') as Promise<string>,
  async move(from, to) {
    const path = await placeOf(to)
    await makeFolderOf(path)
    await remove(to)
    await fs.mv(await placeOf(from), path)
  },
  copy,
  remove,
  clearBrowser: async () => undefined,
  address: async (file) => fileAddress(file),
  // `fileCopyUri` is preferred as the source and left out of the result, where `uri` names the
  // held copy. A thumbnail's own path serves as its name, for the ending.
  async hold({ fileCopyUri, ...file }: PickedFileRecord) {
    return {
      ...file,
      uri: await keep(fileCopyUri ?? file.uri, file.name),
      ...(file.thumbnail ? { thumbnail: await keep(file.thumbnail, file.thumbnail) } : {}),
    }
  },
  async receive(incoming) {
    const { url, method, headers, body, onBytes, signal, outlives } = incoming
    const path = await placeOf(incoming.path)
    await makeFolderOf(path)
    if (outlives) return receiveOutliving({ ...incoming, path }, outlives)
    const task = blobUtil.config({ path }).fetch(method, url, headers, body)
    const stop = () => void task.cancel()
    signal.addEventListener('abort', stop)
    // A signal that was aborted earlier fires no event any more, so its state is checked once by
    // hand.
    if (signal.aborted) stop()
    try {
      void task.progress({ interval: 250 }, (received, total) => onBytes(Number(received), Number(total)))
      const { status, headers: told } = (await task).info()
      return { status, type: typeIn(told) }
    } finally {
      signal.removeEventListener('abort', stop)
    }
  },
}
