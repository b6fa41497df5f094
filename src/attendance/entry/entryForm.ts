/*
 * Describes what the attendance form holds, checks it and turns it into the record for the
 * service. Both functions take the form joined with the times in force, because the form itself
 * knows only times that were picked.
 */
import type { MarkAttendanceRecord } from '@/records/attendance'
import type { Id } from '@/records/common'
import type { Check } from '@/ui/form/useForm'
import { others, type ClassTimes } from './times'

export interface EntryForm {
  /** "yyyy-MM-dd" */
  day: string
  /**
   * Equals others, 0, for a tutor from outside, who then needs a name in guest.
   */
  tutor: Id
  guest: string
  schedule?: Id
  /** Times that the user has picked, in place of a schedule's. */
  picked?: Partial<ClassTimes>
  notes: string
  module: { id: Id } | null
  topics: MarkAttendanceRecord['topics']
  /** The lesson plan that they belong to. */
  plan?: Id
}

/**
 * The order counts, as the first failure is the one reported: times must exist before they are
 * compared.
 */
export const entryChecks: readonly Check<EntryForm & ClassTimes>[] = [
  {
    test: ({ start, end }) =>
      start && end ? null : { times: `Select a valid ${start ? 'end' : 'start'} time` },
  },
  {
    // An Id can be text, so it is made a number before the comparison.
    when: ({ tutor }) => Number(tutor) === others,
    test: ({ guest }) => (guest.trim() ? null : { guest: 'Enter tutor name' }),
  },
  {
    // Padded "HH:mm" texts sort like times, "09:00" before "10:00". A class from "23:00" to
    // "00:30" is refused.
    test: ({ start, end }) =>
      start < end ? null : { times: 'End time must be a time after the start time' },
  },
]

export const attendanceOf = (
  form: EntryForm & ClassTimes,
  participants: readonly Id[],
): MarkAttendanceRecord => ({
  end: `${form.end}:00`,
  guestTutorName: form.guest.trim(),
  participants: [...participants],
  selectAllSubscribers: false,
  start: `${form.start}:00`,
  tutorID: form.tutor,
  note: form.notes,
  moduleID: form.module?.id ?? null,
  topics: form.topics,
})
