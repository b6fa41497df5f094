import { UserRole } from '@/core/common/enums'
import type { Words } from '@/core/common/words'
import { mayInInstitution } from '@/core/user/rights'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { UserRoleName } from '@/records/user'

export type HomeTab =
  | 'Classrooms'
  | 'ClgClassrooms'
  | 'Courses'
  | 'Programs'
  | 'RecordedCoursesDrafts'
  | 'CourseSuggestions'

/** What lies on the first page: a tab of the staff's home, or the profile that is everybody else's. */
export type HomePage = HomeTab | 'UserProfileScreen'

export interface HomeCounts {
  drafts: number
  clgClassrooms: number
  programs: number
}

/** The platform's own enterprise, where everybody may teach. */
export const platformEnterprise = 'TAVRIN'

/** The tabs of the home in their order, with their titles. */
export function homeTabs(
  { enterpriseID, features = {} }: EnterpriseWebConfigRecord,
  role: UserRoleName | undefined,
  counts: HomeCounts,
  words: Words,
): { route: HomeTab; title: string }[] {
  const college = !!features.enableCollegeHierarchy
  const isPlatform = enterpriseID === platformEnterprise
  const has = (count: number) => college && (mayInInstitution({ role }, 'seeHierarchy') || count > 0)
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
        (isPlatform || mayInInstitution({ role }, 'seeDrafts') || counts.drafts > 0),
    ],
    [
      'CourseSuggestions',
      'Explore',
      !features.disableCourseSuggestion && (isPlatform || role === UserRole.USER),
    ],
  ]
  return tabs.flatMap(([route, title, shown]) => (shown ? [{ route, title }] : []))
}
