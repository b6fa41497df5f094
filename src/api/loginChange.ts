import { userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { MessageReply } from '@/records/common'
import type { PhoneNumberRecord } from '@/records/user'
import { enterpriseId } from './queries'

export const getLoginEmailUpdateOtp = (email: string) =>
  http.get<MessageReply>(
    userService`/v1/enterprise/${enterpriseId()}/users/${auth.id}/login/email/${email}/otp`,
  )

export const updateLoginEmailApi = (change: { mail: string; otp: string }) =>
  http.post(userService`/v1/users/${auth.id}/login/email`, change)

export const getLoginPhoneUpdateOtp = (phone: PhoneNumberRecord) =>
  http.post<MessageReply>(userService`/v2/enterprise/${enterpriseId()}/login/phone/otp`, phone)

export const updateLoginPhoneApi = (change: { otp: string; phone: PhoneNumberRecord }) =>
  http.post(userService`/v2/login/phone`, change)

/** The service takes the password as the last segment. */
export const deleteUserAccountApi = (password: string) =>
  http.delete(userService`/v1/users/account/${password}`, { ends: true })
