import type { HttpMethod } from '@/core/common/enums'
import { onErrorStatusAction } from './errorActions'
import { asFailure } from './failure'
import { send, type RequestOptionsRecord } from './send'

async function request<T>(
  method: HttpMethod,
  url: string,
  body: unknown,
  options: RequestOptionsRecord,
): Promise<T> {
  const answer = await send(method, url, body, options)
  if (answer.ok) return answer.body as T
  const failure = asFailure(answer.body)
  const error = { ...failure, status: failure.status || answer.status }
  const sentToken = options.keepSession ? '' : (answer.token ?? '')
  onErrorStatusAction(answer.status, url, method, error, body ?? '', sentToken)
  throw error
}

/**
 * The one road for JSON. Resolves with the parsed reply (null for an empty one) and rejects with the server's
 * error body, or with "Network request failed" and no status when no reply arrived.
 */
export const http = {
  get: <T = unknown>(url = '', options: RequestOptionsRecord = {}) =>
    request<T>('GET', url, undefined, options),
  delete: <T = unknown>(url = '', options: RequestOptionsRecord = {}) =>
    request<T>('DELETE', url, undefined, options),
  post: <T = unknown>(url = '', body: unknown = {}, options: RequestOptionsRecord = {}) =>
    request<T>('POST', url, body, options),
  put: <T = unknown>(url = '', body: unknown = {}, options: RequestOptionsRecord = {}) =>
    request<T>('PUT', url, body, options),
}
