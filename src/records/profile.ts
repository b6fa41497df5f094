import type { FileRefRecord, Id } from './common'
import type { PhoneNumberRecord } from './user'

export interface CountryCodeRecord {
  id: Id
  country?: string
  /** The calling code with its plus sign. */
  code: string
}

export interface ContactPhoneRecord {
  id: Id
  country?: CountryCodeRecord
  contact?: string
  privacy?: number
}
export interface ContactEmailRecord {
  id: Id
  contact?: string
  privacy?: number
}
export interface UserContactRecord {
  phones?: ContactPhoneRecord[]
  emails?: ContactEmailRecord[]
}

export interface AddressRecord {
  country?: string
  countryID?: Id
  countryCode?: string
  state?: string
  stateID?: Id
  town?: string
  /** 0 for a town that was typed and isn't known yet. */
  townID?: Id
  streetAddress?: string
  postCode?: string
  privacy?: number
}
export interface UserAddressRecord {
  permanentAddress?: AddressRecord | null
  currentAddress?: AddressRecord | null
}

/** A country, a school, a job title: whatever a form offers by name. */
export interface NamedRecord {
  id: Id
  name: string
}

export interface EducationRecord {
  id: Id
  organization?: NamedRecord
  course?: string
  university?: string
  joinDate?: string
  /** Empty while still studying there. */
  passOut?: string | null
}

interface Place<T> {
  country?: T
  state?: T
  town?: T
}
export interface WorkRecord {
  id: Id
  organization?: NamedRecord
  designation?: string
  join?: string
  /** Empty while still working there. */
  left?: string | null
  location?: { data?: Place<string>; ref?: Place<Id> }
}

export interface CertificateRecord {
  id: Id
  course?: string
  name?: string
  startDate?: string
  endDate?: string
  type?: number
  certificateFileID?: Id
}

export interface TermExamResultRecord {
  id: Id
  examName?: string
  standard?: string
  grade?: string
  publishedTime?: string
}

export interface ParentRecord {
  id: Id
  name?: string
  occupation?: string
  email?: string
  phone?: PhoneNumberRecord
  enableNotification?: boolean
  /** Signs in with an account of their own. */
  enableParentLogin?: boolean
}
export interface ParentDetailsRecord {
  father?: ParentRecord
  mother?: ParentRecord
  guardian?: ParentRecord
}

/** Somebody's profile as others see it. */
export interface PublicProfileRecord {
  userId: Id
  firstName?: string
  lastName?: string
  username?: string
  phone?: string
  profileLocked?: boolean
  profilePic?: FileRefRecord | null
  coverPhoto?: FileRefRecord | null
  /** 0 while nobody has rated the user. */
  stars?: number
  ratedUsers?: number
  tutor?: boolean
}

/** What the staff notes about a student. */
export interface NoteRecord {
  id: Id
  title?: string
  message?: string
  /** 0 for everybody, 1 for the staff alone. */
  privacy?: number
  time?: string
}
