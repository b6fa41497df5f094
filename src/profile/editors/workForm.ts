/*
 * Turns a stored work entry into flat form values, says which values must be filled, and sends
 * them back as a new or a changed entry. workOf leads from record to form and saveWork from form
 * to request. Company, country, state and town travel as a name with an id beside it; of these,
 * saveWork sends just the ids of company and town.
 */
import { addWorkApi, editWorkApi, getUserWorksApi } from '@/api/educationAndWork'
import type { Maker } from '@/core/services/maker'
import type { Id } from '@/records/common'
import type { WorkRecord } from '@/records/profile'
import { required } from '@/ui/form/patterns'
import { placeMessages, placeParts, type Place } from '@/ui/form/PlaceFields'
import type { Check } from '@/ui/form/useForm'
import type { Together } from '@/ui/form/useRecordForm'
import { periodMessages, periodOf, periodParts, type Period } from './period'

export interface WorkForm extends Place, Period {
  company: string
  /** 0 for a company that the platform doesn't know yet. */
  companyID: Id
  designation: string
}

/**
 * Without an entry every text is empty and every id 0, and the first argument to periodOf is true,
 * which marks the period as a new one.
 */
export function workOf(entry?: WorkRecord): WorkForm {
  const { data, ref } = entry?.location ?? {}
  return {
    company: entry?.organization?.name ?? '',
    companyID: entry?.organization?.id ?? 0,
    designation: entry?.designation ?? '',
    country: data?.country ?? '',
    countryID: ref?.country ?? 0,
    state: data?.state ?? '',
    stateID: ref?.state ?? 0,
    town: data?.town ?? '',
    townID: ref?.town ?? 0,
    ...periodOf(!entry, entry?.join, entry?.left),
  }
}

export const workParts: Together<WorkForm>[] = [{ typed: ['company', 'companyID'] }, placeParts, periodParts]

export const workChecks: Check<WorkForm>[] = [
  {
    // Built anew from the values on every check, because toDate is demanded only while now is
    // unset.
    test: (values) =>
      required(values, {
        company: 'Select your company',
        designation: 'Select your designation',
        ...placeMessages,
        fromDate: 'Select a date',
        ...(values.now ? {} : { toDate: 'Select a date' }),
      }),
  },
  { test: periodMessages },
]

/** Adds an entry, or changes the one with this id. */
export function saveWork(values: WorkForm, id: Id | undefined, once: Maker) {
  // Renames form fields to the request's: townID becomes town, fromDate join, toDate left and
  // companyID organization.
  const { townID: town, designation, fromDate: join, toDate: left, companyID: organization } = values
  const entry = { town, designation, join, left, organization }
  // Compared with undefined, so an id of 0 would still count as an edit.
  if (id !== undefined) return editWorkApi({ attachments: [], project: [], ...entry }, id)
  return once(addWorkApi(entry), {
    list: getUserWorksApi,
    // Recognises the entry in the user's list by its designation and join date together.
    find: (made) => made.find((there) => there.designation === designation && there.join === join),
  })
}
