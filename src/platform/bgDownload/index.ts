import { NativeModules } from 'react-native'
import type { DownloadEvents } from './types'

interface NativeDownloads {
  isDownloadActive(): Promise<boolean>
  hasResourceDownloadedWhileAppInBackground(): Promise<string>
  removeDownloadedResourceFromPreference(id: string): void
}

/** The app's own download service, where the build holds one. */
const native = (NativeModules as Record<string, NativeDownloads | undefined>).ResourceDownloadModule

type Listeners = { [E in keyof DownloadEvents]: Set<(event: DownloadEvents[E]) => void> }
const listeners: Listeners = { bgDownloadStatus: new Set(), bgDownloadProgress: new Set() }

export const BgDownloadModule = { isDownloadActive: async () => (await native?.isDownloadActive()) ?? false }

export const ResourceDownloadModule = {
  addListener<E extends keyof DownloadEvents>(
    name: E,
    heard: (event: DownloadEvents[E]) => void,
  ): () => void {
    listeners[name].add(heard)
    return () => void listeners[name].delete(heard)
  },
  emit<E extends keyof DownloadEvents>(name: E, event: DownloadEvents[E]) {
    for (const heard of [...listeners[name]]) heard(event)
  },
  /** JSON text of a list: what finished while the app was in the background. */
  hasResourceDownloadedWhileAppInBackground: async () =>
    (await native?.hasResourceDownloadedWhileAppInBackground()) ?? '[]',
  removeDownloadedResourceFromPreference: (id: string) => native?.removeDownloadedResourceFromPreference(id),
}
