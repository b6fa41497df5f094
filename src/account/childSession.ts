import { getChildTokenApi } from '@/api/account'
import { retryDelay } from '@/core/kept/cache'
import { asFailure, shouldRetryApiCall } from '@/core/services/failure'
import type { Id } from '@/records/common'
import type { LoginReplyRecord } from '@/records/user'

/** A child's own session, asked for until it comes, can't come, or nobody wants it any more. */
export async function childSession(child: Id, wanted: () => boolean): Promise<LoginReplyRecord | undefined> {
  while (wanted()) {
    try {
      return await getChildTokenApi(child)
    } catch (error) {
      if (!shouldRetryApiCall(asFailure(error).status)) return undefined
      await new Promise((resolve) => setTimeout(resolve, retryDelay))
    }
  }
  return undefined
}
