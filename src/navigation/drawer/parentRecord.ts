import { sameId } from '@/core/common/ids'
import type { AuthRecord, ParentDataRecord, UserRecord } from '@/records/user'
import { accountsOf } from '@/account'

/**
 * The parent record after news of a user. The first account on the device becomes its own parent; later only that
 * account changes it, and its token is replaced only while it is itself signed in.
 */
export function parentAfter(
  parent: ParentDataRecord | undefined,
  auth: AuthRecord,
  user: UserRecord,
): ParentDataRecord | undefined {
  const isOwn = sameId(auth.id, user.id)
  if (!parent?.user) return isOwn ? { auth, user } : parent
  if (!sameId(parent.user.id, user.id)) return parent
  return { auth: isOwn ? auth : parent.auth, user }
}

/** Between which accounts the signed-in one can switch: none when it belongs to nobody's family here. */
export function getAllUsers(parent: ParentDataRecord | undefined, auth: AuthRecord): UserRecord[] {
  if (!parent?.user?.children?.length) return []
  const accounts = accountsOf(parent.user)
  return accounts.some(({ id }) => sameId(id, auth.id)) ? accounts : []
}
