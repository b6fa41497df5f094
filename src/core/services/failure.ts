import type { ApiErrorRecord } from '@/records/common'

export const networkFailed = 'Network request failed'
export const somethingWrong = 'Something went wrong, Try again later'

export interface Failure extends ApiErrorRecord {
  /** The app's own words: they are said where a page has others for its failures, too. */
  isOwn?: true
}

/** Ends an action that has sent nothing, after the page has said why. */
export const unsent = Symbol('unsent')

/** What any rejected request holds: never more than the server said. A fault of the app itself tells users nothing. */
export const asFailure = (error: unknown): Failure =>
  typeof error !== 'object' || error === null || (error instanceof Error && error.message !== networkFailed)
    ? {}
    : (error as Failure)

/** The text that a user reads when the server's own words are wanted. */
export const failureText = (error: unknown, otherwise: string = somethingWrong): string =>
  asFailure(error).message || otherwise

/** No reply arrived at all. */
export const isOffline = (error: unknown): boolean => {
  const { status, message } = asFailure(error)
  return !status && message === networkFailed
}

/** A failed load is tried again only when its status allows it; a lost connection has none. */
export const shouldRetryApiCall = (status?: number | null): boolean =>
  !!status && status !== 401 && status !== 402 && status !== 403

/** Milliseconds before a failed request is sent again. */
export const retryDelay = 5000

/** The service has read the request and won't take it, however often it is sent. */
export const isRefusal = (error: unknown): boolean => {
  const { status } = asFailure(error)
  return !!status && status >= 400 && status < 500 && status !== 401 && status !== 408 && status !== 429
}

/** Some services answer 200 and tell the outcome in words; one that says nothing has nothing to refuse. */
export const saysOk = (reply: unknown, text: string, how: 'is' | 'contains' = 'is'): boolean => {
  if (!reply || (typeof reply === 'object' && !Object.keys(reply).length)) return true
  const { message } = asFailure(reply)
  return how === 'is' ? message === text : !!message?.includes(text)
}
