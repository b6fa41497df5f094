import { mayInInstitution } from '@/core/user/rights'
import { ClassroomRole, CourseRole, UserRole } from '@/core/common/enums'
import { getEnterprise, user } from '@/core/user/session'
import { getLanguage } from '@/core/common/words'
import type { TeamMemberRecord } from '@/records/work'
import type { Team } from './teams'

/** Whatever somebody can be in a team, or in the search of people for it. */
export const TeamMemberRole = {
  ADMIN: CourseRole.ADMIN,
  SUBSCRIBER: ClassroomRole.SUBSCRIBER,
  GUEST: ClassroomRole.GUEST,
  ANALYST: CourseRole.ANALYST,
  COURSE_MANAGER: CourseRole.COURSE_MANAGER,
  OWNER: CourseRole.OWNER,
  PRINCIPAL: UserRole.PRINCIPAL,
  COURSE_ADMIN: UserRole.COURSE_ADMIN,
  FINANCE_MANAGER: UserRole.FINANCE_MANAGER,
  COUNCILOR: UserRole.COUNCILOR,
  USER: UserRole.USER,
} as const

/** How a role is shown; empty for those that are none in a team. */
export function getRole(role?: string): string {
  const { course_full_capital: course } = getLanguage()
  switch (role) {
    case TeamMemberRole.ADMIN:
    case TeamMemberRole.ANALYST:
    case TeamMemberRole.OWNER:
    case TeamMemberRole.COUNCILOR:
    case TeamMemberRole.PRINCIPAL:
      return role
    case TeamMemberRole.COURSE_MANAGER:
      return `${course} MANAGER`
    case TeamMemberRole.COURSE_ADMIN:
      return `${course} ADMIN`
    case TeamMemberRole.FINANCE_MANAGER:
      return 'FINANCE MANAGER'
    default:
      return ''
  }
}

export interface RoleChoice {
  role: string
  /** What it allows, line by line. */
  allows: string[]
}

/** The roles that the signed-in user may give in a team. */
export function rolesFor({ kind, id }: Team): RoleChoice[] {
  const { courses, classroom } = getLanguage()
  const { enableCollegeHierarchy } = getEnterprise().features ?? {}
  const { ADMIN, ANALYST, COURSE_MANAGER, PRINCIPAL, COURSE_ADMIN, FINANCE_MANAGER, COUNCILOR } =
    TeamMemberRole
  if (kind !== 'enterprise' && kind !== 'organization') {
    const manager = {
      role: COURSE_MANAGER,
      allows: [`Manage Students, ${classroom}s, Enquiries and Payments`],
    }
    return [
      { role: ADMIN, allows: ['Full access'] },
      ...(kind === 'classroom' ? [] : [manager]),
      { role: ANALYST, allows: ['Access to view everything'] },
    ]
  }
  const runs = mayInInstitution(user, 'run')
  // Whoever creates an organisation has to be able to name who runs it.
  const isNew = kind === 'organization' && id === undefined
  const admin = {
    role: ADMIN,
    allows: [`Manage all ${courses} and ${classroom}s`, 'Manage Team Members', 'Manage Profile'],
  }
  const principal = {
    role: PRINCIPAL,
    allows: ['Manage Departments, Manage Programs', 'Manage Finance Manager, Councilor, Analysts'],
  }
  const courseAdmin = {
    role: COURSE_ADMIN,
    allows: [`Manage ${courses} and ${classroom}s created by this user`],
  }
  return [
    ...(runs || isNew ? [admin] : []),
    ...(enableCollegeHierarchy ? (runs ? [principal] : []) : [courseAdmin]),
    {
      role: FINANCE_MANAGER,
      allows: ['View all Fee Payments, Tutor Payments and send Fee Due alerts'],
    },
    { role: COUNCILOR, allows: ['Manage Complaints'] },
    { role: ANALYST, allows: [`View all ${courses} and ${classroom}s`, 'View all Reports'] },
  ]
}

/** Nobody changes whoever stands above them in the institution. */
export const outranks = (viewerRole: string | undefined, { role }: TeamMemberRecord): boolean =>
  // No page can make somebody an owner again.
  (viewerRole !== UserRole.OWNER && role === TeamMemberRole.OWNER) ||
  (viewerRole === UserRole.PRINCIPAL && role === TeamMemberRole.ADMIN)
