import { useState } from 'react'
import { ArchiveDetails } from '@/classroom/archive/ArchiveDetails'
import type { PersonRecord } from '@/records/people'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { Sheet } from '@/ui/Sheet'

export interface Leaving {
  remove(): Promise<unknown>
  removed: string
  archive(archiveTime: string | null): Promise<unknown>
  /** The student has left the list. */
  gone(): void
  /** Stands before the link that chooses the last day of access. */
  extend: string
  /** What the student is archived from: "this classroom". */
  from: string
  /** The last day that the fee plan allows. */
  planEnd?: string
}

/** Removes a student from a place, or archives one: `sheet` asks until when. `failed` runs when a removal has failed. */
export function useStudentLeaving(student: PersonRecord, leaving: Leaving | undefined, failed: () => void) {
  const ask = useAsk()
  const [isArchiving, setIsArchiving] = useState(false)
  const name = fullName(student)
  const removal = useAction(async () => leaving?.remove(), {
    said: leaving?.removed,
    saved: leaving?.gone,
    undo: failed,
  })
  const archiving = useAction(async (archiveTime: string | null) => leaving?.archive(archiveTime), {
    good: Boolean,
    saved: leaving?.gone,
    // An empty reply has archived nobody, and gives no reason: the day is still to be chosen.
    undo: ({ status, message }) => (status || message) && setIsArchiving(false),
  })
  async function remove() {
    const yes = await ask({
      title: 'Remove',
      text: `Are you sure you want to remove '${name}'`,
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) removal.start()
  }
  return {
    busy: removal.busy,
    remove: () => void remove(),
    archive: () => setIsArchiving(true),
    sheet: leaving && (
      <Sheet
        visible={isArchiving}
        title="Archive Student"
        busy={archiving.busy}
        onClose={() => setIsArchiving(false)}
      >
        <PersonRow person={{ ...student, email: undefined, phone: undefined }} />
        <ArchiveDetails
          studentPlanEnd={leaving.planEnd ?? 'not-available'}
          description={leaving.extend}
          warningMessage={`${name} will be archived from ${leaving.from}.`}
          messageIfDate={`${name}’s access will be revoked on`}
          busy={archiving.busy}
          onArchiveBtnPressed={archiving.start}
        />
      </Sheet>
    ),
  }
}
