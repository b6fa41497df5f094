/*
 * Sets up the shared list of own entries for education: the school is the title, and the course is
 * both the subtitle and the name used when deleting.
 */
import { deleteEducationApi, getUserEducationApi } from '@/api/educationAndWork'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { OwnEntries } from './OwnEntries'
import type { EducationRecord } from '@/records/profile'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'

export function Education({ route }: ScreenProps<'Education'>) {
  const moves = useMoves()
  // The add row calls onEdit without an entry, so educationId is undefined and AddEducation opens
  // as an empty form.
  return (
    <OwnEntries<EducationRecord>
      noun="Education"
      canEdit={route.params.canEditProfile}
      load={getUserEducationApi}
      stored={pageObservable.getEducationObservable}
      title={({ organization }) => organization?.name}
      subtitle={({ course }) => course}
      nameOf={({ course }) => course}
      remove={deleteEducationApi}
      onEdit={(entry) => moves.goTo('AddEducation', { educationId: entry?.id })}
    />
  )
}
