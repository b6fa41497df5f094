import type { EnterpriseFeatures } from '@/records/enterprise'
import type { UserRoleName } from '@/records/user'
import { getLanguage } from '@/core/common/words'
import { homeTabs, type HomeCounts } from './homeTabs'

const college = { enableCollegeHierarchy: true }

test.each<[string | undefined, UserRoleName, EnterpriseFeatures, Partial<HomeCounts>, string]>([
  ['TAVRIN', 'USER', {}, {}, 'Classrooms Courses RecordedCoursesDrafts CourseSuggestions'],
  ['OTHER', 'ADMIN', {}, {}, 'Classrooms Courses RecordedCoursesDrafts'],
  ['OTHER', 'COURSE_ADMIN', {}, {}, 'Classrooms Courses RecordedCoursesDrafts'],
  ['OTHER', 'PRINCIPAL', {}, {}, 'Classrooms Courses'],
  ['OTHER', 'USER', {}, {}, 'Classrooms Courses CourseSuggestions'],
  ['OTHER', 'USER', {}, { drafts: 1 }, 'Classrooms Courses RecordedCoursesDrafts CourseSuggestions'],
  ['OTHER', 'PRINCIPAL', college, { drafts: 3 }, 'Classrooms ClgClassrooms Courses Programs'],
  ['OTHER', 'COURSE_ADMIN', college, {}, 'Classrooms Courses'],
  ['OTHER', 'USER', college, { programs: 2 }, 'Classrooms Courses Programs CourseSuggestions'],
  ['OTHER', 'USER', college, { clgClassrooms: 1 }, 'Classrooms ClgClassrooms Courses CourseSuggestions'],
  ['OTHER', 'USER', {}, { programs: 2, clgClassrooms: 1 }, 'Classrooms Courses CourseSuggestions'],
  ['TAVRIN', 'USER', { disableCourseSuggestion: true }, {}, 'Classrooms Courses RecordedCoursesDrafts'],
  [undefined, 'ADMIN', {}, { drafts: 1 }, 'Classrooms Courses'],
])('%s, role %s, features %j, counts %j: %s', (enterpriseID, role, features, counts, expected) => {
  const all = { drafts: 0, programs: 0, clgClassrooms: 0, ...counts }
  const tabs = homeTabs({ enterpriseID, features }, role, all, getLanguage())
  expect(tabs.map(({ route }) => route).join(' ')).toBe(expected)
})
