import type { HttpMethod } from '@/core/common/enums'
import { formOf } from '@/platform/form'
import type { PagedListRecord } from '@/records/common'
import { onAnswer, onErrorStatusAction } from './errorActions'
import { asFailure } from './failure'
import { making } from './maker'
import { formDataHeader, send, type RequestOptionsRecord } from './send'

async function request<T>(
  method: HttpMethod,
  url: string,
  body: unknown,
  options: RequestOptionsRecord,
): Promise<T> {
  const answer = await send(method, url, body, options)
  if (answer.ok) {
    onAnswer(url, method)
    return answer.body as T
  }
  // A plain record that isn't found is gone: an earlier answer got lost, or somebody else was quicker. Where a password
  // was typed, it may be what the service refuses.
  const isRecord = method === 'DELETE' && !options.ends && !options.SecretKey
  if (isRecord && answer.status === 404) return null as T
  const failure = asFailure(answer.body)
  const error = { ...failure, status: failure.status || answer.status }
  const sentToken = options.keepSession ? '' : (answer.token ?? '')
  onErrorStatusAction(answer.status, url, method, error, body ?? '', sentToken)
  throw error
}

/** An empty reply would break who expects rows, so lists are read by `list` and `page`. */
type NoList<T> = T extends readonly unknown[] | { body: readonly unknown[] }
  ? 'Lists are read with http.list and http.page'
  : string

/**
 * The one road for JSON. Resolves with the parsed reply (null for an empty one) and rejects with the server's
 * error body, or with "Network request failed" and no status when no reply arrived.
 */
export const http = {
  get: <T = unknown>(url: NoList<T>, options: RequestOptionsRecord = {}) =>
    request<T>('GET', url, undefined, options),
  /** No rows where the reply is empty. What is asked for by a body goes as a POST. */
  list: async <T>(url: string, asked?: object) =>
    (await request<T[] | null>(asked ? 'POST' : 'GET', url, asked, {})) ?? [],
  page: async <T>(url: string, asked?: object): Promise<PagedListRecord<T>> => {
    const reply = await request<Partial<PagedListRecord<T>> | null>(asked ? 'POST' : 'GET', url, asked, {})
    const { body = [], length = body.length } = reply ?? {}
    return { ...reply, body, length }
  },
  delete: <T = unknown>(url = '', options: RequestOptionsRecord = {}) =>
    request<T>('DELETE', url, undefined, options),
  post: <T = unknown>(url = '', body: unknown = {}, options: RequestOptionsRecord = {}) =>
    request<T>('POST', url, body, options),
  put: <T = unknown>(url = '', body: unknown = {}, options: RequestOptionsRecord = {}) =>
    request<T>('PUT', url, body, options),
  /** A POST that makes a record, and must not make it twice: `useMaker` sends it. */
  make: <T = unknown>(url = '', body: unknown = {}) =>
    making(() => request<T>('POST', url, body, {}), url, body),
  /** The same, as a form of texts. */
  makeForm: <T = unknown>(url: string, texts: object) =>
    making(
      async () => {
        const fields = Object.entries(texts).map(([name, value]) => ({ name, text: String(value) }))
        return request<T>('POST', url, await formOf(fields), formDataHeader)
      },
      url,
      texts,
    ),
}
