import { canEditProfile } from '@/core/user/profileRights'
import { isDayAfter, serverTime } from '@/core/common/times'
import type { UserAddressRecord } from '@/records/profile'
import type { AuthRecord, UserRecord } from '@/records/user'

/** The way of signing in that the user lacks. */
export const missingLogin = ({ phone, username }: UserRecord): 'phone' | 'email' | undefined =>
  !phone ? 'phone' : !username ? 'email' : undefined

interface Asked {
  user: UserRecord
  auth: AuthRecord
  timeZone: string
  address: UserAddressRecord
}

/** Whether the user is asked for a second way of signing in. Codes by SMS and e-mail go out in one time zone only. */
export const canShowPhoneEmailAddAlert = ({ user, auth, timeZone, address }: Asked): boolean =>
  timeZone === 'Asia/Kolkata' &&
  canEditProfile(user, auth) &&
  !!missingLogin(user) &&
  (!!user.tutorProfile || !!address.permanentAddress)

/** Once a day: closing the sheet with one of its buttons ends it for that day. */
export function isDue(lastClosed: string | undefined, now: Date): boolean {
  const closed = serverTime(lastClosed)
  return !closed || isDayAfter(closed, now)
}
