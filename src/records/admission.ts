import type { FileRefRecord, Id } from './common'
import type { OtherFeeCategoryRecord } from './fee'
import type { AddressRecord, CountryCodeRecord, ParentDetailsRecord } from './profile'
import type { PhoneNumberRecord } from './user'

/** A student whom the platform knows already. */
export interface KnownStudentRecord {
  id: Id
  firstName?: string
  lastName?: string
  email?: string
  phone?: PhoneNumberRecord
  gender?: string
  bloodGroup?: string
  birthDate?: string
  profilePicture?: FileRefRecord
  address?: AddressRecord
}

export interface StudentLookupRecord {
  generalDetails?: KnownStudentRecord
}

export interface GeneralDetailsRecord {
  firstName: string
  lastName: string
  email: string
  selectedPhoneCountry?: CountryCodeRecord
  /** Without its country code. */
  phone: string
  gender: string
  bloodGroup: string
  /** "yyyy-MM-dd", or empty. */
  birthDate: string
  /** Absent for somebody new. */
  user?: KnownStudentRecord
  parentDetails?: ParentDetailsRecord
}

/** The first fee plan: days as "yyyy-MM-dd", amounts and counts as typed. */
export interface FirstPlanRecord {
  planStart: string
  planEnd: string
  fee: string
  currency: string
  paymentType: number
  feeCollectionInterval: string
  otherFeeCategories: readonly OtherFeeCategoryRecord[]
}

export interface CourseDetailsRecord {
  selectedCourseId: Id
  courseType?: number
  /** Only for a live course that costs something. */
  plan?: FirstPlanRecord
}

/** What the steps of the form have handed on. */
export interface Admission {
  general?: GeneralDetailsRecord
  address?: AddressRecord
  /** Absent when the student is admitted to the institution alone. */
  course?: CourseDetailsRecord
}
