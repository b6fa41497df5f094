/*
 * Sets up the shared list of own entries for jobs: the designation is the title and names the
 * entry when deleting, and the company is the subtitle.
 */
import { deleteWorkApi, getUserWorksApi } from '@/api/educationAndWork'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { OwnEntries } from './OwnEntries'
import type { WorkRecord } from '@/records/profile'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'

export function Work({ route }: ScreenProps<'Work'>) {
  const moves = useMoves()
  // An entry's id opens AddWork to change it; the add row passes none, so workId stays undefined.
  return (
    <OwnEntries<WorkRecord>
      noun="Work"
      canEdit={route.params.canEditProfile}
      load={getUserWorksApi}
      stored={pageObservable.getWorkObservable}
      title={({ designation }) => designation}
      subtitle={({ organization }) => organization?.name}
      nameOf={({ designation }) => designation}
      remove={deleteWorkApi}
      onEdit={(entry) => moves.goTo('AddWork', { workId: entry?.id })}
    />
  )
}
