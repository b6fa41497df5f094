import type { TeamMemberRecord } from '@/records/work'

/** "BROADCASTER (ClassTeacher) (College ADMIN)": here, and in the batch's team. */
export const roleInSection = ({ role, classTeacher, batchTeamMember, batchTeamRole }: TeamMemberRecord) =>
  [role, classTeacher && '(ClassTeacher)', batchTeamMember && batchTeamRole && `(${batchTeamRole})`]
    .filter(Boolean)
    .join(' ')
