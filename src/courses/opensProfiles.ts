import { CourseRole } from '@/core/enums'
import { getEnterprise } from '@/core/session'

const managers = new Set<string | undefined>([CourseRole.ADMIN, CourseRole.COURSE_MANAGER])

/** Whether somebody with this role in a course may open the profiles of the people in its lists. */
export const opensProfiles = (role: string | undefined): boolean =>
  managers.has(role) || !getEnterprise().features?.disableProfileNavigation
