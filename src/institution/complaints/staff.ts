import { UserRole } from '@/core/common/enums'
import { user, useSession } from '@/core/user/session'

const staff = new Set<string | undefined>([UserRole.ADMIN, UserRole.OWNER, UserRole.COUNCILOR])

/** Whether the user answers complaints; everybody else only makes them. */
export const useIsComplaintStaff = (): boolean => staff.has(useSession(() => user.role))
