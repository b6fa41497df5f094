import { deleteEducationApi, getUserEducationApi } from '@/api/educationAndWork'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { OwnEntries } from './OwnEntries'
import type { EducationRecord } from '@/records/profile'
import { goTo } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'

export const Education = ({ navigation, route }: ScreenProps<'Education'>) => (
  <OwnEntries<EducationRecord>
    noun="Education"
    canEdit={route.params.canEditProfile}
    load={getUserEducationApi}
    stored={pageObservable.getEducationObservable}
    title={({ organization }) => organization?.name}
    subtitle={({ course }) => course}
    nameOf={({ course }) => course}
    remove={deleteEducationApi}
    onEdit={(data) => goTo(navigation, 'AddEducation', { data })}
  />
)
