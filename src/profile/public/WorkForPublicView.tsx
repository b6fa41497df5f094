/*
 * Shows a user's work records through PublicEntries, which gets the loader and the route's user
 * id; designation names an entry, the organization's name annotates it.
 */
import { getUserWorkApi } from '@/api/viewedUser'
import type { WorkRecord } from '@/records/profile'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PublicEntries } from './PublicEntries'

export const WorkForPublicView = ({ route }: ScreenProps<'WorkForPublicView'>) => (
  <PublicEntries<WorkRecord>
    title="Work"
    userId={route.params.userId}
    load={getUserWorkApi}
    name={({ designation }) => designation}
    note={({ organization }) => organization?.name}
  />
)
