import { userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth, isSignedIn } from '@/core/user/session'
import type { Id } from '@/records/common'
import type {
  EducationRecord,
  PublicProfileRecord,
  UserAddressRecord,
  UserContactRecord,
  WorkRecord,
} from '@/records/profile'
import { enterpriseId } from './queries'

// What others may read of a user. The user's own profile has requests of its own, some by the same names.

/** A visitor who is refused stays where they are. */
export const getUserApi = (userId: Id) =>
  http.get<PublicProfileRecord>(
    userService`/v1/enterprise/${enterpriseId()}/people/${userId}`,
    isSignedIn() ? undefined : { keepSession: true },
  )

export const getUserContactsApi = (userId: Id) =>
  http.get<UserContactRecord>(userService`/v1/users/${auth.id}/friends/${userId}/about/contact`)

export const getUserAddressPublicApi = (userId: Id) =>
  http.get<UserAddressRecord>(userService`/v1/users/${auth.id}/friends/${userId}/about/address`)

export const getUserEducationApi = (userId: Id) =>
  http.list<EducationRecord>(userService`/v1/users/${auth.id}/friends/${userId}/about/education`)

export const getUserWorkApi = (userId: Id) =>
  http.list<WorkRecord>(userService`/v1/users/${auth.id}/friends/${userId}/about/work`)
