import { formOf } from '@/platform/form'
import type { FormField } from '@/platform/form/types'
import { timeZone } from '@/platform/locale'
import type { ApiErrorRecord } from '@/records/common'
import type { HttpMethod } from '@/core/common/enums'
import { isOwnHost } from './env'
import { onErrorStatusAction } from './errorActions'
import { asFailure, networkFailed, somethingWrong } from './failure'
import { auth, currencyCode, sessionNumber } from '@/core/user/session'
import { readReply } from './readReply'

/** The headers of a form that is sent to the platform. The client adds its type, which names the boundary. */
export const uploadHeaders = (): Record<string, string> => ({
  ...(auth.token ? { Authorization: auth.token } : {}),
  Accept: 'application/json',
  TimeZone: timeZone(),
  currency: currencyCode ?? '',
})

export interface UploadOptions {
  method?: Extract<HttpMethod, 'POST' | 'PUT'>
  /** Per cent of the form that is sent. */
  onProgress?(percent: number): void
  signal?: AbortSignal
}

interface Reply {
  status: number
  text: string
}

/** Resolves with undefined when it was aborted. */
const post = (url: string, form: FormData, headers: Record<string, string>, options: UploadOptions) =>
  new Promise<Reply | undefined>((resolve, reject) => {
    const { method = 'POST', onProgress, signal } = options
    const request = new XMLHttpRequest()
    request.open(method, url)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    const abort = () => request.abort()
    request.upload.onprogress = ({ loaded, total }) =>
      onProgress?.(total > 0 ? Math.min(100, Math.round((loaded / total) * 100)) : 0)
    request.onload = () => resolve({ status: request.status, text: request.responseText })
    request.onerror = () => reject({ message: networkFailed } satisfies ApiErrorRecord)
    request.onabort = () => resolve(undefined)
    request.onloadend = () => signal?.removeEventListener('abort', abort)
    signal?.addEventListener('abort', abort)
    request.send(form)
  })

/**
 * Sends a form with files, in the order of its fields. Resolves with the parsed reply, or with undefined when it
 * was cancelled or its session has ended; only status 200 is a success.
 */
export async function upload<T = unknown>(
  url: string,
  fields: readonly FormField[],
  options: UploadOptions = {},
): Promise<T | undefined> {
  // An address without its values would reach something else.
  if (!url) throw { message: somethingWrong } satisfies ApiErrorRecord
  const session = sessionNumber
  const form = await formOf(fields)
  if (options.signal?.aborted || session !== sessionNumber) return undefined
  const headers = uploadHeaders()
  if (!isOwnHost(url)) delete headers.Authorization
  const reply = await post(url, form, headers, options)
  if (!reply || session !== sessionNumber) return undefined

  let body: unknown = null
  try {
    if (reply.text) body = readReply(reply.text)
  } catch {
    // A page of some proxy: nothing of ours has been reached.
    if (reply.status === 200) throw { message: networkFailed } satisfies ApiErrorRecord
  }
  if (reply.status === 200) return body as T
  const failure = asFailure(body)
  const error = { ...failure, message: failure.message || somethingWrong, status: reply.status }
  onErrorStatusAction(reply.status, url, options.method ?? 'POST', error, '', headers.Authorization ?? '')
  throw error
}
