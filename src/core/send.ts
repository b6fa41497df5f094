import { timeZone } from '@/platform/locale'
import type { ApiErrorRecord } from '@/records/common'
import { isOwnHost } from './env'
import { networkFailed, somethingWrong } from './failure'
import type { HttpMethod } from './enums'
import { auth, currencyCode } from './session'

export interface RequestOptionsRecord {
  /** With the value of `formDataHeader` the body goes out as the multipart form that it is. */
  contentType?: string
  /** The password that confirms a deletion. */
  SecretKey?: string
  /** A token in place of the session's, such as the parent's. */
  Authorization?: string
  /** A refusal doesn't sign anybody out: for requests that end a token themselves. */
  keepSession?: boolean
}

const formType = 'multipart/form-data; boundary=something'
export const formDataHeader: RequestOptionsRecord = { contentType: formType }

export function getHeaders(options: RequestOptionsRecord, url: string): Record<string, string> {
  const token = isOwnHost(url) ? options.Authorization || auth.token : undefined
  return {
    // The client writes a form's type itself, because it must name the boundary.
    ...(options.contentType === formType
      ? {}
      : { 'Content-Type': options.contentType ?? 'application/json' }),
    ...(options.SecretKey ? { SecretKey: options.SecretKey } : {}),
    ...(token ? { Authorization: token } : {}),
    Accept: 'application/json',
    Timezone: timeZone(),
    currency: currencyCode ?? '',
  }
}

export interface Answer {
  ok: boolean
  status: number
  body: unknown
  /** The token that went with the request. */
  token?: string
}

const unanswered = (): ApiErrorRecord => ({ message: networkFailed })

/** Sends one request and resolves with whatever the server answered; rejects when no reply arrived. */
export async function send(
  method: HttpMethod,
  url: string,
  body: unknown,
  options: RequestOptionsRecord,
): Promise<Answer> {
  // An address without its values would reach something else.
  if (!url) throw { message: somethingWrong } satisfies ApiErrorRecord
  const headers = getHeaders(options, url)
  let reply: Response
  let text: string
  try {
    reply = await fetch(url, {
      method,
      headers,
      // Some reads change state on the server, so none may come from a cache.
      cache: 'no-store',
      ...(method === 'GET' || method === 'DELETE'
        ? {}
        : { body: options.contentType === formType ? (body as FormData) : JSON.stringify(body) }),
    })
    text = await reply.text()
  } catch {
    throw unanswered()
  }
  const answer = { ok: reply.ok, status: reply.status, token: headers.Authorization }
  try {
    return { ...answer, body: text ? JSON.parse(text) : null }
  } catch {
    // A page instead of data: a captive portal answers so, and nothing of ours has been reached.
    if (reply.ok && isOwnHost(url)) throw unanswered()
    return { ...answer, body: null }
  }
}
