import { ClassroomRole } from '@/core/common/enums'
import type { TeamMemberRecord } from '@/records/work'

const leaders = new Set<string | undefined>([
  'College PRINCIPAL',
  'OWNER',
  'College ADMIN',
  'Department ADMIN',
])

/** Who of a section's team may be its class teacher: its own staff, those who lead the college, and whoever is. */
export const classTeachers = (team: readonly TeamMemberRecord[]) =>
  team.filter(
    ({ role, classTeacher, batchTeamMember, batchTeamRole }) =>
      !batchTeamMember || classTeacher || (leaders.has(batchTeamRole) && role !== ClassroomRole.ANALYST),
  )
