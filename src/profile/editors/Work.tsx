import { deleteWorkApi, getUserWorksApi } from '@/api/educationAndWork'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { OwnEntries } from './OwnEntries'
import type { WorkRecord } from '@/records/profile'
import { goTo } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'

export const Work = ({ navigation, route }: ScreenProps<'Work'>) => (
  <OwnEntries<WorkRecord>
    noun="Work"
    canEdit={route.params.canEditProfile}
    load={getUserWorksApi}
    stored={pageObservable.getWorkObservable}
    title={({ designation }) => designation}
    subtitle={({ organization }) => organization?.name}
    nameOf={({ designation }) => designation}
    remove={deleteWorkApi}
    onEdit={(data) => goTo(navigation, 'AddWork', { data })}
  />
)
