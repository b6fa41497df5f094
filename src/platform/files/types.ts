import type { PickedFileRecord } from '@/records/common'

export interface Incoming {
  url: string
  method: 'GET' | 'POST'
  headers: Record<string, string>
  body?: string
  /** The file that takes the reply. */
  path: string
  /** `total` is 0 or less while the server doesn't tell it. */
  onBytes(received: number, total: number): void
  signal: AbortSignal
  /** Under this name a phone goes on when it ends the app, and the next start finds the transfer again. */
  outlives?: string
}

export interface Received {
  status: number
  /** MIME type, where the server tells it. */
  type: string
}

/** The app's files. A path is absolute; each function also takes the address of a file. */
export interface Files {
  /** For copies that nobody needs again: the system may empty it. */
  cacheFolder(): string
  exists(path: string): Promise<boolean>
  /** In bytes; 0 when there is no such file. */
  size(path: string): Promise<number>
  readText(path: string): Promise<string>
  /** Replaces what lies at `to`. */
  move(from: string, to: string): Promise<void>
  copy(from: string, to: string): Promise<void>
  /** Removes a plain file. A folder stays, and nothing to remove is no failure. */
  remove(path: string): Promise<void>
  /** Removes all below a folder from a browser, which others may use, too. A phone keeps its user's files. */
  clearBrowser(folder: string): Promise<void>
  /** What an image, a player or a viewer can load. Addresses of the web stay as they are. */
  address(file: string): Promise<string>
  /**
   * Copies a picked file or photo to where it stays, and gives back its record with the new place: it can be
   * stored as JSON, and used after a restart. `remove(record.uri)` frees it.
   */
  hold(file: PickedFileRecord): Promise<PickedFileRecord>
  /** Streams a reply into a file, whatever its status. Rejects when it doesn't end. */
  receive(incoming: Incoming): Promise<Received>
}
