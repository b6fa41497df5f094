import { UserRole } from '@/core/common/enums'
import type { Words } from '@/core/common/words'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { UserRoleName } from '@/records/user'

export type HomeTab =
  | 'Classrooms'
  | 'ClgClassrooms'
  | 'Courses'
  | 'Programs'
  | 'RecordedCoursesDrafts'
  | 'CourseSuggestions'

export interface HomeCounts {
  drafts: number
  clgClassrooms: number
  programs: number
}

/** The platform's own enterprise, where everybody may teach. */
export const platformEnterprise = 'TAVRIN'

const { ADMIN, OWNER, ANALYST, PRINCIPAL, COURSE_ADMIN, USER } = UserRole
const isOneOf = (role: UserRoleName | undefined, ...roles: UserRoleName[]) => !!role && roles.includes(role)

/** Whoever runs the institution sees its hierarchy, also while it is empty. */
export const seesHierarchy = (role: UserRoleName | undefined) =>
  isOneOf(role, ADMIN, OWNER, ANALYST, PRINCIPAL)

/** The tabs of the home in their order, with their titles. */
export function homeTabs(
  { enterpriseID, features = {} }: EnterpriseWebConfigRecord,
  role: UserRoleName | undefined,
  counts: HomeCounts,
  words: Words,
): { route: HomeTab; title: string }[] {
  const college = !!features.enableCollegeHierarchy
  const isPlatform = enterpriseID === platformEnterprise
  const has = (count: number) => college && (seesHierarchy(role) || count > 0)
  const tabs: [route: HomeTab, title: string, shown: boolean][] = [
    ['Classrooms', `${words.classroom}s`, true],
    ['ClgClassrooms', words.clg_classrooms, has(counts.clgClassrooms)],
    ['Courses', words.courses, true],
    ['Programs', 'Programs', has(counts.programs)],
    [
      'RecordedCoursesDrafts',
      'Drafts',
      !!enterpriseID &&
        !college &&
        (isPlatform || isOneOf(role, ADMIN, OWNER, ANALYST, COURSE_ADMIN) || counts.drafts > 0),
    ],
    ['CourseSuggestions', 'Explore', !features.disableCourseSuggestion && (isPlatform || role === USER)],
  ]
  return tabs.flatMap(([route, title, shown]) => (shown ? [{ route, title }] : []))
}
