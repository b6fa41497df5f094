/*
 * Holds what the two pages that store an education have in common: the form's shape and checks,
 * the saving and the announcement. A record becomes form values through educationOf, the page
 * turns those into a pending entry, and saveEducation sends it under the record's field names.
 * Whether id is undefined separates adding from changing, both in the saving and in what
 * tellEducation reports.
 */
import { addEducationApi, editEducationApi, getUserEducationApi } from '@/api/educationAndWork'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import type { Maker } from '@/core/services/maker'
import type { Id } from '@/records/common'
import type { EducationRecord } from '@/records/profile'
import { required } from '@/ui/form/patterns'
import type { Check } from '@/ui/form/useForm'
import type { Together } from '@/ui/form/useRecordForm'
import { periodMessages, periodOf, periodParts, type Period } from './period'

export interface EducationForm extends Period {
  school: string
  /** 0 for a school that the platform doesn't know yet. */
  schoolID: Id
  course: string
  board: string
}

/** An entry whose school has to be made first. */
export interface PendingEducation {
  school: string
  schoolID: Id
  course: string
  board: string
  /**
   * The first day, as text like "2024-03-05".
   */
  sDate: string
  /** Empty while still studying there. */
  tDate: string
  /** The entry that is being changed. */
  id?: Id
}

/**
 * Without an entry all texts are empty and now is false; an entry without a passOut day comes out
 * as still going on.
 */
export const educationOf = (entry?: EducationRecord): EducationForm => ({
  school: entry?.organization?.name ?? '',
  schoolID: entry?.organization?.id ?? 0,
  course: entry?.course ?? '',
  board: entry?.university ?? '',
  ...periodOf(!entry, entry?.joinDate, entry?.passOut),
})

export const educationParts: Together<EducationForm>[] = [{ typed: ['school', 'schoolID'] }, periodParts]

export const educationChecks: Check<EducationForm>[] = [
  {
    // The last day is required just while now is off, so an entry that goes on passes with it
    // empty.
    test: (values) =>
      required(values, {
        school: 'Select your school',
        course: 'Select your Course',
        board: 'Select your Board/University',
        fromDate: 'Select a date',
        ...(values.now ? {} : { toDate: 'Select a date' }),
      }),
  },
  { test: periodMessages },
]

/** Brings a stored entry to the list. */
export const tellEducation = (stored: EducationRecord | null, { id }: Pick<PendingEducation, 'id'>) =>
  stored && pageObservable.triggerEducationObservable({ ...stored, isAdded: id === undefined })

/** Adds an entry, or changes the one it names. */
export function saveEducation(
  { id, course, board, sDate, tDate }: PendingEducation,
  school: Id,
  once: Maker,
) {
  const entry = { course, joinDate: sDate, organization: school, passOut: tDate, university: board }
  // Tests for undefined, not for a falsy id. A change goes straight to its call and doesn't need
  // the maker.
  if (id !== undefined) return editEducationApi({ attachments: [], ...entry }, id)
  return once(addEducationApi(entry), {
    list: getUserEducationApi,
    // An entry counts as the one just made when its course and first day match; school and board
    // aren't compared.
    find: (made) => made.find((there) => there.course === course && there.joinDate === sDate),
  })
}
