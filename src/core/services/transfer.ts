import { files } from '@/platform/files'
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

async function fetchInto(transfer: Transfer, ended: () => boolean): Promise<string | undefined> {
  const { url, target, method = 'GET', headers = {}, body, onProgress, signal } = transfer
  const part = `${target}.part`
  const stop = new AbortController()
  const abort = () => stop.abort()
  let timer = setTimeout(abort, patience)
  signal?.addEventListener('abort', abort)
  try {
    const status = await files
      .receive({
        url,
        method,
        headers,
        body: body === undefined ? undefined : JSON.stringify(body),
        path: part,
        signal: stop.signal,
        onBytes(received, total) {
          clearTimeout(timer)
          timer = setTimeout(abort, patience)
          onProgress?.(total > 0 ? Math.min(100, Math.round((received / total) * 100)) : 0)
        },
      })
      .catch(() => Promise.reject({ message: networkFailed } satisfies ApiErrorRecord))
    if (ended()) return undefined
    if (status !== 200) throw await refusal(status, part)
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
 * Any status but 200 is a failure, and then nothing is left behind.
 */
export async function transfer(request: Transfer): Promise<string | undefined> {
  const session = sessionNumber
  const ended = () => !!request.signal?.aborted || session !== sessionNumber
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
