import type { FileRefRecord, Id } from './common'

export interface AuthRecord {
  id?: Id
  /** The whole `Authorization` value as the server issued it. */
  token?: string
}

export type UserRoleName =
  | 'ADMIN'
  | 'OWNER'
  | 'ANALYST'
  | 'COURSE_ADMIN'
  | 'USER'
  | 'COUNCILOR'
  | 'PRINCIPAL'
  | 'FINANCE_MANAGER'

export interface UserRecord {
  id?: Id
  firstName?: string
  lastName?: string
  username?: string
  email?: string
  phone?: string
  role?: UserRoleName
  organizationID?: Id
  tutorProfile?: boolean
  profileLocked?: boolean
  profilePic?: FileRefRecord
  coverPhoto?: FileRefRecord
  /** 0 for a picture of the user's own. */
  coverPhotoType?: number
  birthDate?: string
  gender?: string
  regNo?: string
  children?: UserRecord[]
}

export interface LoginReplyRecord {
  auth: AuthRecord
  user: UserRecord
  message?: string
}

/** A parent's own session, kept while the app acts for one of the children. */
export interface ParentDataRecord {
  auth?: AuthRecord
  user?: UserRecord
}

export interface PushTokenRecord {
  os?: string
  token?: string
}

/** Whoever made a classroom or a course. */
export interface CreatorRecord {
  id?: Id
  firstName?: string
  lastName?: string
  profilePicture?: FileRefRecord
}

/** A phone number in two parts: the dialling prefix, such as "+91", and the national digits. */
export interface PhoneNumberRecord {
  countryCode: string
  phone: string
}

export interface BankAccountRecord {
  name?: string
  accountNumber?: string
  ifsc?: string
  pan?: string
}
