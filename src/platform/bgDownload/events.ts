/*
 * Passes download events from whoever emits them to the listeners of that name, within the app.
 * `addListener` returns the function that ends the listening.
 */
import type { DownloadEvents } from './types'

type Listeners = { [E in keyof DownloadEvents]: Set<(event: DownloadEvents[E]) => void> }
const listeners: Listeners = { bgDownloadStatus: new Set(), bgDownloadProgress: new Set() }

export function addListener<E extends keyof DownloadEvents>(
  name: E,
  heard: (event: DownloadEvents[E]) => void,
): () => void {
  listeners[name].add(heard)
  return () => void listeners[name].delete(heard)
}

export function emit<E extends keyof DownloadEvents>(name: E, event: DownloadEvents[E]) {
  // Runs over a copy, so listeners may come or go while an event is told.
  for (const heard of [...listeners[name]]) heard(event)
}
