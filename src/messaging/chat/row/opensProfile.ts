import { mayInClassroom } from '@/core/user/rights'
import { ClassroomRole } from '@/core/common/enums'
import { getEnterprise } from '@/core/user/session'
import type { ClassroomRoleName } from '@/records/classroom'

/** Students open nobody's profile; where profiles are closed, only administrators do. */
export const opensProfile = (role?: ClassroomRoleName): boolean =>
  mayInClassroom(role, 'run') ||
  (role !== ClassroomRole.SUBSCRIBER && !getEnterprise().features?.disableProfileNavigation)
