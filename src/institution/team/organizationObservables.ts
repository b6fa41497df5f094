import { pair } from '@/core/hubs/hub'
import type { Id } from '@/records/common'
import type { TeamMemberRecord } from '@/records/work'

/** What happens to the teams of organisations. */
export const organizationObservables = {
  /** `id` is the organisation's. */
  ...pair<{ id: Id; user: TeamMemberRecord; delete?: boolean }>()(
    'getOrganizationTeamMemberObservable',
    'triggerOrganizationTeamMemberObservable',
  ),
  /** Somebody was chosen for an organisation that is still being created. */
  ...pair<{ selectedRole: string; member: TeamMemberRecord }>()(
    'getOrgTeamSelectedMemberObservable',
    'triggerOrgTeamSelectedMemberObservable',
  ),
}
