import { timeZone } from '@/platform/locale'
import type { ApiErrorRecord } from '@/records/common'
import { isOwnHost } from './env'
import { networkFailed, somethingWrong } from './failure'
import type { HttpMethod } from '@/core/common/enums'
import { auth, currencyCode } from '@/core/user/session'
import { readReply } from './readReply'
import { sendForm } from './sendForm'

export interface RequestOptionsRecord {
  /** With the value of `formDataHeader` the body goes out as the multipart form that it is. */
  contentType?: string
  /** The password that confirms a deletion. */
  SecretKey?: string
  /** A token in place of the session's, such as the parent's. */
  Authorization?: string
  /** A refusal doesn't sign anybody out: for requests that end a token themselves. */
  keepSession?: boolean
  /** In place of the device's own. */
  currency?: string
  /** A deletion that ends something, such as a class: only the service's own answer tells whether it has ended. */
  ends?: boolean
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
    currency: options.currency ?? currencyCode ?? '',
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

/** Phones wait for ever by themselves. What writes may take longer, since nobody likes to send it twice. */
const patience = { GET: 30_000, DELETE: 60_000, POST: 60_000, PUT: 60_000 }

async function sendText(url: string, method: HttpMethod, headers: Record<string, string>, body?: string) {
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(), patience[method])
  try {
    // Some reads change state on the server, so none may come from a cache.
    const reply = await fetch(url, { method, headers, body, cache: 'no-store', signal: stop.signal })
    return { status: reply.status, text: await reply.text() }
  } finally {
    clearTimeout(timer)
  }
}

/** Some services answer with a bare word, which says no more than the status. */
const isPage = (text: string) => /^\s*</.test(text)

// A header holds no other characters; a typed password may.
const fitsHeader = (value: string) => /^[\t\x20-\x7e\xa0-\xff]*$/.test(value)

/** Sends one request and resolves with whatever the server answered; rejects when no reply arrived. */
export async function send(
  method: HttpMethod,
  url: string,
  body: unknown,
  options: RequestOptionsRecord,
): Promise<Answer> {
  const headers = getHeaders(options, url)
  // An address without its values would reach something else.
  if (!url || !Object.values(headers).every(fitsHeader)) {
    throw { message: somethingWrong } satisfies ApiErrorRecord
  }
  const isForm = options.contentType === formType
  const text = isForm || method === 'GET' || method === 'DELETE' ? undefined : JSON.stringify(body)
  const reply = await (
    isForm ? sendForm(url, method, headers, body as FormData) : sendText(url, method, headers, text)
  ).catch(() => {
    throw unanswered()
  })
  const ok = reply.status >= 200 && reply.status < 300
  const answer = { ok, status: reply.status, token: headers.Authorization }
  try {
    return { ...answer, body: reply.text ? readReply(reply.text) : null }
  } catch {
    // A page instead of data: a captive portal answers so, and nothing of ours has been reached.
    if (ok && isOwnHost(url) && isPage(reply.text)) throw unanswered()
    return { ...answer, body: null }
  }
}
