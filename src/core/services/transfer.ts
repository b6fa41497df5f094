import { files } from '@/platform/files'
import { isWeb } from '@/platform/os'
import type { ApiErrorRecord } from '@/records/common'
import { asFailure, networkFailed, somethingWrong } from './failure'
import { sessionNumber } from '@/core/user/session'

/** A file that gets no byte for so long won't come. */
const patience = 60_000

export interface Transfer {
  url: string
  /** Where the file goes. What lay there is replaced once the new one is whole. */
  target: string
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
  body?: unknown
  /** Per cent, 0 while the server doesn't tell the size. */
  onProgress?(percent: number): void
  signal?: AbortSignal
  /** Goes on whoever is signed in. */
  anySession?: boolean
  /** Under this name a phone goes on when it ends the app; the same request at the next start follows it. */
  outlives?: string
}

const running = new Map<string, Promise<unknown>>()

async function refusal(status: number, part: string): Promise<ApiErrorRecord> {
  let body: unknown
  try {
    body = JSON.parse(await files.readText(part))
  } catch {
    // An error page is no message for the user.
  }
  return { status, message: asFailure(body).message || `Something went wrong. Status - ${status}` }
}

/** The systems and browsers have different words for a device without room for the file. */
const isFull = (error: unknown) =>
  error instanceof Error && /quota|enospc|no space|insufficient/i.test(`${error.name} ${error.message}`)

/** The sign-in page of a network, or the error page of some proxy, in the place of the file. */
const isForeignPage = (type: string, target: string) =>
  /^text\/html\b/i.test(type) && !/\.html?$/i.test(target)

async function fetchInto(transfer: Transfer, ended: () => boolean): Promise<string | undefined> {
  const { url, target, method = 'GET', headers = {}, body, onProgress, signal, outlives } = transfer
  const part = `${target}.part`
  const stop = new AbortController()
  const abort = () => stop.abort()
  // A phone's system waits for the network by itself.
  const limit = () => (outlives && !isWeb ? undefined : setTimeout(abort, patience))
  let timer = limit()
  signal?.addEventListener('abort', abort)
  try {
    const { status, type } = await files
      .receive({
        outlives,
        url,
        method,
        headers,
        body: body === undefined ? undefined : JSON.stringify(body),
        path: part,
        signal: stop.signal,
        onBytes(received, total) {
          clearTimeout(timer)
          timer = limit()
          onProgress?.(total > 0 ? Math.min(100, Math.round((received / total) * 100)) : 0)
        },
      })
      .catch((error: unknown) =>
        Promise.reject({ message: isFull(error) ? somethingWrong : networkFailed } satisfies ApiErrorRecord),
      )
    if (ended()) return undefined
    if (status !== 200) throw await refusal(status, part)
    if (isForeignPage(type, target)) throw { message: networkFailed } satisfies ApiErrorRecord
    await files.move(part, target)
    return target
  } catch (error) {
    if (ended()) return undefined
    throw { message: somethingWrong, ...asFailure(error) }
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', abort)
    await files.remove(part).catch(() => undefined)
  }
}

/**
 * Downloads into a file and resolves with its path; with undefined when it was aborted or its session has ended.
 * Any status but 200 is a failure, and so is a page in the place of a file; then nothing is left behind.
 */
export async function transfer(request: Transfer): Promise<string | undefined> {
  const session = sessionNumber
  const ended = () => !!request.signal?.aborted || (!request.anySession && session !== sessionNumber)
  // Two downloads of one file would write into each other.
  while (running.has(request.target)) await running.get(request.target)?.catch(() => undefined)
  if (ended()) return undefined
  const run = fetchInto(request, ended)
  running.set(request.target, run)
  try {
    return await run
  } finally {
    running.delete(request.target)
  }
}
