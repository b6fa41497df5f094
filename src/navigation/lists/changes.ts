/*
 * Rules without state for how a pushed change meets a list: two tell whether a record is an
 * organisation's and so stays out of the staff's own list, one reorders rows.
 */
import { mayInInstitution } from '@/core/user/rights'
import { sameId } from '@/core/common/ids'
import type { ClassroomRecord, LiveClassRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { UserRecord } from '@/records/user'
import type { Rows } from '@/ui/data/pagedList'

/** The institution's own staff hears of its organisations' classrooms, but they aren't in their list. */
export const isOthersClassroom = ({ organization }: ClassroomRecord, user: UserRecord): boolean =>
  !user.organizationID && !!organization && mayInInstitution(user, 'seeCourses')

/**
 * Unlike the classroom rule, this one needs `university` to be set.
 */
export const isOthersCourse = (
  { organization }: CourseRecord,
  user: UserRecord,
  { university, enterpriseID }: EnterpriseWebConfigRecord,
): boolean =>
  !!university &&
  enterpriseID !== 'TAVRIN' &&
  !user.organizationID &&
  !!organization &&
  mayInInstitution(user, 'seeCourses')

/** A classroom that goes live comes first. */
export function withLiveFirst(
  rows: Rows<ClassroomRecord>,
  { channelID, delete: ended }: LiveClassRecord,
): Rows<ClassroomRecord> {
  // `sameId` lets channel "3" match row 3, turning [1, 2, 3] into [3, 1, 2]. An ended, unknown or
  // already first class returns the same array.
  const live = ended ? undefined : rows.find(({ id }) => sameId(id, channelID))
  return live && live !== rows[0] ? [live, ...rows.filter((row) => row !== live)] : rows
}
