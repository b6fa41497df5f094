import { mayInClassroom } from '@/core/user/rights'
import { ClassroomRole } from '@/core/common/enums'
import type { ClassroomRecord } from '@/records/classroom'
import type { EnterpriseFeatures } from '@/records/enterprise'

type Role = ClassroomRecord['role']

/** Whether classes of earlier days may be entered. */
export const mayEnterEarlierDays = (role: Role, features: EnterpriseFeatures = {}): boolean =>
  (!!features.enableAddingAttendanceOfPreviousDays && mayInClassroom(role, 'teach')) ||
  (!!features.enableAddingAttendanceOfPreviousDaysAdminOnly && mayInClassroom(role, 'run'))

/** Whether a second class with the same start is asked about first. */
export const asksAboutSameTime = (role: Role, features: EnterpriseFeatures = {}): boolean =>
  !!features.enableTutorAttendanceAddWithSameStartTime && role === ClassroomRole.TUTOR
