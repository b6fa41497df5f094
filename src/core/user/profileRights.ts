import type { AuthRecord, UserRecord } from '@/records/user'
import { sameId } from '@/core/common/ids'
import { mayInInstitution } from './rights'

/** Whether the signed-in user may change the own profile. */
export const canEditProfile = (user: UserRecord, auth: AuthRecord): boolean =>
  mayInInstitution(user, 'changeLockedProfile') || (!user.profileLocked && sameId(user.id, auth.id))
