import { UserRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import type { ClassroomRecord, LiveClassRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { FeePlanRecord } from '@/records/fee'
import type { UserRecord } from '@/records/user'
import type { Rows } from '@/ui/data/pagedList'

const staff: (string | undefined)[] = [UserRole.ADMIN, UserRole.ANALYST, UserRole.OWNER]

/** The institution's own staff hears of its organisations' classrooms, but they aren't in their list. */
export const isOthersClassroom = ({ organization }: ClassroomRecord, user: UserRecord): boolean =>
  !user.organizationID && !!organization && staff.includes(user.role)

export const isOthersCourse = (
  { organization }: CourseRecord,
  user: UserRecord,
  { university, enterpriseID }: EnterpriseWebConfigRecord,
): boolean =>
  !!university &&
  enterpriseID !== 'TAVRIN' &&
  !user.organizationID &&
  !!organization &&
  staff.includes(user.role)

/** A classroom's live state changes in its place; one that goes live also comes first, where that is wanted. */
export function withLiveClass(
  rows: Rows<ClassroomRecord>,
  live: LiveClassRecord,
  liveFirst = true,
): Rows<ClassroomRecord> {
  const at = rows.findIndex(({ id }) => sameId(id, live.channelID))
  if (at < 0) return rows
  const { jitsiBroadcasterID, broadcastingAdminID, broadcastID, liveClassHosts } = live
  const state = live.delete
    ? { jitsiBroadcasterID: '', broadcastID: '', broadcastingAdminID: 0, liveClassHosts: [] }
    : { jitsiBroadcasterID, broadcastingAdminID, broadcastID, liveClassHosts }
  const changed = { ...rows[at]!, ...state, broadcasting: !live.delete }
  return live.delete || !liveFirst
    ? rows.map((row, place) => (place === at ? changed : row))
    : [changed, ...rows.filter((_, place) => place !== at)]
}

/** Who has just paid for a course gets into its classrooms again. */
export const withPlan = (
  rows: Rows<ClassroomRecord>,
  { id: course, paymentPlan }: { id: Id; paymentPlan: FeePlanRecord },
): Rows<ClassroomRecord> =>
  rows.map((row) => (sameId(row.courseID ?? '', course) ? { ...row, coursePlan: paymentPlan } : row))

export const withMessagesSeen = (rows: Rows<ClassroomRecord>, classroom: Id): Rows<ClassroomRecord> =>
  rows.some(({ id, unseenMessages }) => sameId(id, classroom) && unseenMessages)
    ? rows.map((row) => (sameId(row.id, classroom) ? { ...row, unseenMessages: 0 } : row))
    : rows
