import { held, pair } from './hub'
import type {
  ContactEmailRecord,
  ContactPhoneRecord,
  EducationRecord,
  UserAddressRecord,
  WorkRecord,
} from '@/records/profile'

/** An entry that was just added, or edited. */
type Changed<T> = T & { isAdded: boolean }

/** The events of the profile and payment pages. */
export const pageObservable = {
  ...pair<ContactEmailRecord>()('getEmailObservable', 'triggerEmailObservable'),
  ...pair<ContactPhoneRecord>()('getPhoneObservable', 'triggerPhoneObservable'),
  ...pair<Changed<EducationRecord>>()('getEducationObservable', 'triggerEducationObservable'),
  ...held<UserAddressRecord | null>(null)('getAddressObservable', 'triggerAddressObservable'),
  ...pair<Changed<WorkRecord>>()('getWorkObservable', 'triggerWorkObservable'),
}
