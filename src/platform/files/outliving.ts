import {
  completeHandler,
  createDownloadTask,
  getExistingDownloadTasks,
  type DownloadTask,
} from '@kesha-antonov/react-native-background-downloader'
import blobUtil from 'react-native-blob-util'
import { plainStore } from '@/platform/store'
import { placeOf } from './paths'
import type { Incoming, Received } from './types'

const { fs } = blobUtil

const isRunning = ({ state }: DownloadTask) => state !== 'DONE' && state !== 'FAILED' && state !== 'STOPPED'

/**
 * Leaves a download to the system, which goes on without the app. One that an earlier run has begun is followed to its
 * end; one that has ended meanwhile lies there. It may have broken off: it is whole when it has the length that the
 * server had told.
 */
export async function receiveOutliving(
  { url, headers, path, onBytes, signal }: Incoming,
  id: string,
): Promise<Received> {
  const place = await placeOf(`${path}.whole`)
  const length = `length_${id}`
  const known = (await getExistingDownloadTasks()).find((task) => task.id === id)
  const take = async () => {
    void completeHandler(id)
    await fs.mv(place, path)
    await plainStore.removeItem(length)
  }
  if ((!known || !isRunning(known)) && (await fs.exists(place))) {
    const { size } = await fs.stat(place)
    if (String(size) === (await plainStore.getItem(length))) {
      await take()
      return { status: 200, type: '' }
    }
    await fs.unlink(place)
  }
  const isFollowed = known && isRunning(known)
  const task = isFollowed ? known : createDownloadTask({ id, url, headers, destination: place, metadata: {} })
  return new Promise((resolve, reject) => {
    let type = ''
    const stop = () => {
      void task.stop().catch(() => undefined)
      reject(new Error('Stopped'))
    }
    if (signal.aborted) return stop()
    signal.addEventListener('abort', stop)
    task
      .begin(({ headers: told, expectedBytes }) => {
        void plainStore.setItem(length, String(expectedBytes))
        type = told['content-type'] ?? told['Content-Type'] ?? ''
      })
      .progress(({ bytesDownloaded, bytesTotal }) => onBytes(bytesDownloaded, bytesTotal))
      .done(() => take().then(() => resolve({ status: 200, type }), reject))
      .error(async ({ error, errorCode }) => {
        // Some versions of Android leave the part that has come.
        await fs.unlink(place).catch(() => undefined)
        // Below are the system's own numbers.
        if (errorCode >= 300 && errorCode < 600) resolve({ status: errorCode, type })
        else reject(new Error(error))
      })
    if (!isFollowed) task.start()
    else if (known.state === 'PAUSED') void task.resume().catch(reject)
  })
}
