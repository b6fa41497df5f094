import { useEffect, useSyncExternalStore } from 'react'
import { subject } from '@/core/hubs/hub'
import { transfer, type Transfer } from '@/core/services/transfer'
import { files } from '@/platform/files'
import { savedFilesFolder } from '@/platform/folder'

/** What the device has of a file: nobody has looked yet, nothing, a part that grows, or all of it. */
export interface DeviceFile {
  state: 'unknown' | 'absent' | 'coming' | 'here'
  percent: number
}

interface Arrival {
  stop: AbortController
  arrived: Promise<string | undefined>
}

const unknown: DeviceFile = { state: 'unknown', percent: 0 }
// By their paths: one state for all that show the same file, also for rows that scroll away and come back.
const known = new Map<string, DeviceFile>()
const arrivals = new Map<string, Arrival>()
const changes = subject<void>(false)

function note(path: string, state: DeviceFile['state'], percent = 0) {
  const old = known.get(path)
  if (old?.state === state && old.percent === percent) return
  known.set(path, { state, percent })
  changes.publish()
}

function subscribe(changed: () => void) {
  const subscription = changes.source.subscribe(changed)
  return () => subscription.unsubscribe()
}

export function useDeviceFile(path: string): DeviceFile {
  useEffect(() => void (path && isHere(path)), [path])
  const read = () => known.get(path) ?? unknown
  return useSyncExternalStore(subscribe, read, read)
}

/** Looks whether the whole file is there. */
export async function isHere(path: string): Promise<boolean> {
  const isThere = await files.exists(path).catch(() => false)
  if (!arrivals.has(path)) note(path, isThere ? 'here' : 'absent')
  return isThere
}

/** Receives a file, once for all who ask while it is under way. Resolves and rejects as `transfer` does. */
export function fetchFile(request: Omit<Transfer, 'signal'>): Promise<string | undefined> {
  const { target, onProgress } = request
  const running = arrivals.get(target)
  if (running) return running.arrived
  const stop = new AbortController()
  const end = (state: DeviceFile['state']) => {
    // Another one may have begun since this one was stopped.
    if (arrivals.get(target)?.stop !== stop) return
    arrivals.delete(target)
    note(target, state)
  }
  const arrived = transfer({
    ...request,
    signal: stop.signal,
    onProgress(percent) {
      if (!stop.signal.aborted) note(target, 'coming', percent)
      onProgress?.(percent)
    },
  }).then(
    (path) => {
      end(path ? 'here' : 'absent')
      return path
    },
    (error: unknown) => {
      end('absent')
      throw error
    },
  )
  arrivals.set(target, { stop, arrived })
  note(target, 'coming')
  return arrived
}

/** Of one file, or of all below a folder. */
export function stopFetching(place: string) {
  for (const [path, { stop }] of arrivals) {
    if (path !== place && !(place.endsWith('/') && path.startsWith(place))) continue
    arrivals.delete(path)
    stop.abort()
    note(path, 'absent')
  }
}

export async function removeFile(path: string): Promise<void> {
  stopFetching(path)
  await files.remove(path)
  note(path, 'absent')
}

/** What a chat has shown and what other programs were given: the next user of a browser must not find it. */
export async function removePrivateFiles(): Promise<void> {
  for (const folder of [`${savedFilesFolder()}/Messages/`, `${files.cacheFolder()}/`]) {
    stopFetching(folder)
    await files.clearBrowser(folder).catch(() => undefined)
  }
  known.clear()
  changes.publish()
}

export const BgDownloadModule = { isDownloadActive: async (): Promise<boolean> => arrivals.size > 0 }
