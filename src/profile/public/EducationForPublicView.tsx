/*
 * Fills the shared list page with somebody's education: the organization's name is the title of
 * each row, the course the line below it.
 */
import { getUserEducationApi } from '@/api/viewedUser'
import type { EducationRecord } from '@/records/profile'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PublicEntries } from './PublicEntries'

export const EducationForPublicView = ({ route }: ScreenProps<'EducationForPublicView'>) => (
  <PublicEntries<EducationRecord>
    title="Education"
    userId={route.params.userId}
    load={getUserEducationApi}
    name={({ organization }) => organization?.name}
    note={({ course }) => course}
  />
)
