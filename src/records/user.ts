import type { Id } from './common'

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
  profilePic?: string
  coverPhoto?: string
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

export interface BankAccountRecord {
  name?: string
  accountNumber?: string
  ifsc?: string
  pan?: string
}
