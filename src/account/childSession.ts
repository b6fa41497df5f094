import { getChildTokenApi } from '@/api/account'
import { attempt } from '@/core/services/attempt'
import type { Id } from '@/records/common'
import type { LoginReplyRecord } from '@/records/user'

/** A child's own session, asked for until it comes, can't come, or nobody wants it any more. */
export const childSession = (child: Id, signal: AbortSignal): Promise<LoginReplyRecord | undefined> =>
  attempt(() => getChildTokenApi(child), { signal }).catch(() => undefined)
