import { formOf } from '@/platform/form'
import type { FormField } from '@/platform/form/types'
import { timeZone } from '@/platform/locale'
import { hold } from '@/platform/lock'
import type { ApiErrorRecord } from '@/records/common'
import type { HttpMethod } from '@/core/common/enums'
import { isOwnHost } from './env'
import { onAnswer, onErrorStatusAction } from './errorActions'
import { asFailure, networkFailed, somethingWrong } from './failure'
import { auth, currencyCode, isSignedIn, sessionNumber } from '@/core/user/session'
import { readReply } from './readReply'
import { sendForm, type FormOptions, type Reply } from './sendForm'

/** The headers of a form that is sent to the platform. The client adds its type, which names the boundary. */
export const uploadHeaders = (): Record<string, string> => ({
  ...(auth.token ? { Authorization: auth.token } : {}),
  Accept: 'application/json',
  TimeZone: timeZone(),
  currency: currencyCode ?? '',
})

export interface UploadOptions extends FormOptions {
  method?: Extract<HttpMethod, 'POST' | 'PUT'>
}

/**
 * Sends a form with files, in the order of its fields. Resolves with the parsed reply, or with undefined when it
 * was cancelled or is no more of the user's business; only status 200 is a success.
 */
export async function upload<T = unknown>(
  url: string,
  fields: readonly FormField[],
  options: UploadOptions = {},
): Promise<T | undefined> {
  // An address without its values would reach something else.
  if (!url) throw { message: somethingWrong } satisfies ApiErrorRecord
  const { method = 'POST', signal } = options
  const session = sessionNumber
  const isOver = () => session !== sessionNumber
  // Whoever was signed out meanwhile still hears of a loss, but nobody else does.
  const isSilent = () => signal?.aborted || (isOver() && isSignedIn())
  const form = await formOf(fields)
  if (signal?.aborted || isOver()) return undefined
  const headers = uploadHeaders()
  if (!isOwnHost(url)) delete headers.Authorization
  const release = hold('upload')
  try {
    const reply = await sendForm(url, method, headers, form, options)
    const body = bodyOf(reply)
    if (reply.status === 200) onAnswer(url, method)
    if (reply.status === 200) return isOver() ? undefined : (body as T)
    const failure = asFailure(body)
    const error = { ...failure, message: failure.message || somethingWrong, status: reply.status }
    onErrorStatusAction(reply.status, url, method, error, '', headers.Authorization ?? '')
    throw error
  } catch (error) {
    if (isSilent()) return undefined
    throw error
  } finally {
    void release()
  }
}

function bodyOf({ status, text }: Reply): unknown {
  try {
    return text ? readReply(text) : null
  } catch {
    // A page of some proxy: nothing of ours has been reached.
    if (status === 200) throw { message: networkFailed } satisfies ApiErrorRecord
    return null
  }
}
