import type { ApiErrorRecord } from '@/records/common'
import { isOwnHost } from './env'
import { asFailure, networkFailed, somethingWrong } from './failure'
import { readReply } from './readReply'
import type { RequestOptionsRecord } from './send'
import { auth } from '@/core/user/session'

export interface HttpResponse<T> {
  status: number
  headers: Record<string, string>
  data: T
}
/** `response` is there when the server has answered. */
export interface HttpClientError extends ApiErrorRecord {
  response?: HttpResponse<unknown>
}
type OnProgress = (event: { loaded: number; total: number }) => void

const headersOf = (request: XMLHttpRequest): Record<string, string> =>
  Object.fromEntries(
    (request.getAllResponseHeaders() ?? '')
      .split('\r\n')
      .filter(Boolean)
      .map((line) => [
        line.slice(0, line.indexOf(':')).toLowerCase(),
        line.slice(line.indexOf(':') + 1).trim(),
      ]),
  )

function parsed(text: string): unknown {
  try {
    return text ? readReply(text) : null
  } catch {
    return text
  }
}

const send =
  (method: 'POST' | 'PUT') =>
  <T = unknown>(
    url = '',
    body: unknown = {},
    { contentType = 'application/json' }: Pick<RequestOptionsRecord, 'contentType'> = {},
    onUploadProgress?: OnProgress,
  ): Promise<HttpResponse<T>> =>
    new Promise((resolve, reject) => {
      const fail = (error: HttpClientError) => reject(error)
      // An address without its values would reach something else.
      if (!url) return fail({ message: somethingWrong })
      const request = new XMLHttpRequest()
      request.open(method, url)
      const form = body instanceof FormData
      // The client writes a form's type itself, because it must name the boundary.
      if (!form) request.setRequestHeader('Content-Type', contentType)
      if (auth.token && isOwnHost(url)) request.setRequestHeader('Authorization', auth.token)
      request.setRequestHeader('Accept', 'application/json')
      if (onUploadProgress) request.upload.onprogress = onUploadProgress
      request.onload = () => {
        const { status } = request
        const response = { status, headers: headersOf(request), data: parsed(request.responseText) }
        if (status >= 200 && status < 300) resolve(response as HttpResponse<T>)
        else fail({ status, ...asFailure(response.data), response })
      }
      request.onerror = request.onabort = () => fail({ message: networkFailed })
      request.send(form ? body : JSON.stringify(body))
    })

/**
 * Stays for the film on a profile's cover, which no page sends yet: its failures sign nobody out, aren't reported, and
 * reach the caller as they came. All other forms with progress go by `upload`.
 */
export const httpClient = { post: send('POST'), put: send('PUT') }
