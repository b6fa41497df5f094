import blobUtil from 'react-native-blob-util'
import type { PickedFileRecord } from '@/records/common'
import { heldName } from './held'
import { receiveOutliving } from './outliving'
import { fileAddress, pathOf } from './paths'
import type { Files } from './types'

const { fs } = blobUtil

async function remove(file: string) {
  const path = pathOf(file)
  if ((await fs.exists(path)) && !(await fs.isDir(path))) await fs.unlink(path)
}

const typeIn = (headers: Record<string, string | null>) =>
  Object.entries(headers).find(([name]) => name.toLowerCase() === 'content-type')?.[1] ?? ''

async function makeFolderOf(path: string) {
  const folder = path.slice(0, path.lastIndexOf('/'))
  if (await fs.exists(folder)) return
  // Two files that begin a folder together: the second one finds it made.
  await fs.mkdir(folder).catch(async (error: unknown) => {
    if (!(await fs.exists(folder))) throw error
  })
}

async function copy(from: string, to: string) {
  await makeFolderOf(pathOf(to))
  await remove(to)
  await fs.cp(pathOf(from), pathOf(to))
}

async function keep(file: string, name: string): Promise<string> {
  const path = `${fs.dirs.DocumentDir}/${heldName(name)}`
  await copy(file, path)
  return fileAddress(path)
}

export const files: Files = {
  cacheFolder: () => fs.dirs.CacheDir,
  exists: (path) => fs.exists(pathOf(path)),
  size: (path) =>
    fs.stat(pathOf(path)).then(
      ({ size }) => Number(size),
      () => 0,
    ),
  readText: (path) => fs.readFile(pathOf(path), 'utf8') as Promise<string>,
  async move(from, to) {
    await makeFolderOf(pathOf(to))
    await remove(to)
    await fs.mv(pathOf(from), pathOf(to))
  },
  copy,
  remove,
  address: async (file) => fileAddress(file),
  async hold({ fileCopyUri, ...file }: PickedFileRecord) {
    return {
      ...file,
      uri: await keep(fileCopyUri ?? file.uri, file.name),
      ...(file.thumbnail ? { thumbnail: await keep(file.thumbnail, file.thumbnail) } : {}),
    }
  },
  async receive(incoming) {
    const { url, method, headers, body, path, onBytes, signal, outlives } = incoming
    await makeFolderOf(path)
    if (outlives) return receiveOutliving(incoming, outlives)
    const task = blobUtil.config({ path }).fetch(method, url, headers, body)
    const stop = () => void task.cancel()
    signal.addEventListener('abort', stop)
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
