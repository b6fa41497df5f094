import type { AuthRecord, UserRecord } from '@/records/user'
import { UserRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'

const editors: (string | undefined)[] = [UserRole.ADMIN, UserRole.OWNER, UserRole.PRINCIPAL]

/** Whether the signed-in user may change the own profile. */
export const canEditProfile = ({ role, profileLocked, id }: UserRecord, auth: AuthRecord): boolean =>
  editors.includes(role) || (!profileLocked && sameId(id, auth.id))
