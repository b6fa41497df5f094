/*
 * Describes the account requests: each function builds an address on one of three services and
 * passes it to `http` with the type of the expected reply. The user's id and the enterprise are
 * read at the moment of the call, so a function follows whatever session stands then. Addresses
 * under /public name no user and serve the time before signing in; those with auth.id need a
 * session first.
 */
import { authService, settingsService, userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth, parentData } from '@/core/user/session'
import { applicationId } from '@/platform/appInfo'
import { os } from '@/platform/os'
import type { UrlInfoRecord } from '@/records/chat'
import type { Id, MessageReply } from '@/records/common'
import type { ConferenceCredentialsRecord, EnterpriseWebConfigRecord } from '@/records/enterprise'
import type { AuthRecord, LoginReplyRecord, PhoneNumberRecord, UserRecord } from '@/records/user'
import { enterpriseId } from './queries'

// Start-up

export const getEnterpriseWebConfigApi = () =>
  http.get<EnterpriseWebConfigRecord | null>(
    settingsService`/public/v1/enterprise/web/config/${os}/${applicationId}`,
  )

export const getJitsiCredentialsApi = () =>
  http.get<ConferenceCredentialsRecord | null>(settingsService`/public/v1/meet/credentials`)

/**
 * Without a version code Number(undefined) is NaN, which is greater than nothing, so
 * checkAppUpdates offers no update.
 */
interface AppVersionRecord {
  androidAppVersion?: string
  androidAppVersionCode?: number
  androidAppDescription?: string
}
/**
 * The platform goes into the address, but the reply is read through the same android fields on iOS
 * and the web too. A failure is not caught here; checkAppUpdates takes it as no news.
 */
export const getAppVersionApi = () =>
  http.get<AppVersionRecord>(settingsService`/public/v1/enterprise/${enterpriseId()}/app/${os}/version`)

export const checkSignupDisableApi = () =>
  http.get<{ signupBlocked?: boolean } | null>(
    settingsService`/public/v1/app/enterprise/${enterpriseId()}/signup/disable`,
  )

/**
 * Needs a session, since the id of the signed-in user is part of the address.
 */
export const addUserIpInfoApi = (location: { country?: string; currency?: string; ip?: string }) =>
  http.post(userService`/v1/users/${auth.id}/currency`, location)

// Signing in

export const signInWithEmailApi = (login: { username: string; password: string }) =>
  http.post<LoginReplyRecord>(userService`/public/v1/enterprise/${enterpriseId()}/login/email`, login)

/** `phone` is the whole international number. */
export const signInWithPhoneNumberApi = (login: { phone: string; password: string }) =>
  http.post<LoginReplyRecord>(userService`/public/v1/enterprise/${enterpriseId()}/login/phone`, login)

/**
 * Unlike the two logins above, this one goes to the auth service and names no enterprise.
 */
export const loginApi = (username: string, password: string) =>
  http.post<LoginReplyRecord>(authService`/v1/users/login`, { username, password })

// Tokens

const asParent = () => ({ Authorization: parentData?.auth?.token })

/**
 * Sent with the parent's token, so parentData has to be set before the call; without it the
 * Authorization value is undefined.
 */
export const getChildTokenApi = (childId: Id) =>
  http.get<LoginReplyRecord>(userService`/v1/users/student/${childId}/token`, asParent())

/**
 * With `useParent` the parent's token goes along, but the address still names auth.id, the user of
 * the present session. Otherwise no header is handed over.
 */
export const getNewTokenApi = (useParent = false) =>
  http.get<AuthRecord | null>(
    userService`/v1/users/${auth.id}/refreshToken`,
    useParent ? asParent() : undefined,
  )

// Notifications

interface PushSubscriptionBody {
  /**
   * The enterprise travels in the body here, as the address names only the user.
   */
  enterpriseID?: string
  fcmToken?: string
  platform?: string
}
export const subscribeToPushApi = (subscription: PushSubscriptionBody) =>
  http.post(settingsService`/v1/users/${auth.id}/enterprise/devices/push/subscribe`, subscription)

// Signing up

export const checkEmailAddressApi = (email: string) =>
  http.get<{ userNameExist?: boolean }>(
    userService`/public/v1/enterprise/${enterpriseId()}/users/email/${email}`,
  )

/** Takes the whole international number. */
export const checkPhoneNumberApi = (phone: string) =>
  http.post<{ PhoneNumberExist?: boolean }>(
    userService`/public/v1/enterprise/${enterpriseId()}/users/phone/exist`,
    { phone },
  )

interface NewUser {
  firstName: string
  lastName: string
}
/**
 * The names go along with the request for a code by email; the one by phone sends the number
 * alone.
 */
export const getEmailSignUpOtpApi = (user: NewUser & { email: string }) =>
  http.post<MessageReply>(userService`/public/v1/enterprise/${enterpriseId()}/signup/email/otp`, user)

/**
 * Takes the number in two parts, as phoneParts builds them, where checkPhoneNumberApi wants a
 * single string.
 */
export const getPhoneSignupOtpApi = (phone: PhoneNumberRecord) =>
  http.post<MessageReply>(userService`/public/v2/enterprise/${enterpriseId()}/signup/phone/otp`, phone)

/**
 * Shared by signing up and resetting: the code travels together with the password it confirms, so
 * callers must keep it until that last request.
 */
interface Confirmed {
  otp: string
  password: string
}
/**
 * The reply is a full login, so a new account is entered without a second request. When it gets
 * lost, createAccount signs in with the password instead.
 */
export const signUpUserWithEmailApi = (user: NewUser & Confirmed & { email: string }) =>
  http.post<LoginReplyRecord>(userService`/public/v1/enterprise/${enterpriseId()}/signup/email`, user)

export const signUpUserWithPhoneApi = (user: NewUser & Confirmed & { phone: PhoneNumberRecord }) =>
  http.post<LoginReplyRecord>(userService`/public/v2/enterprise/${enterpriseId()}/signup/phone`, user)

// A forgotten password

export const getEmailPasswordResetOtp = (email: string) =>
  http.get<MessageReply>(
    userService`/public/v1/enterprise/${enterpriseId()}/users/reset-password/mail/${email}`,
  )

/**
 * The number is the whole body here, whereas resetPhonePasswordApi puts it under `phone`.
 */
export const getPhonePasswordResetOtp = (phone: PhoneNumberRecord) =>
  http.post<MessageReply>(
    userService`/public/v2/enterprise/${enterpriseId()}/users/reset-password/phone/otp`,
    phone,
  )

/**
 * Sets no password yet: the same code has to be given again to resetEmailPasswordApi.
 */
export const verifyEmailPasswordResetOtp = (email: string, otp: string) =>
  http.get<MessageReply>(userService`/public/v1/users/reset-password/mail/${email}/otp/${otp}/verify`)

/**
 * This address and the one above leave out the enterprise, unlike those that ask for the code and
 * set the password.
 */
export const verifyPhonePasswordResetOtp = (otp: string, phone: PhoneNumberRecord) =>
  http.post<MessageReply>(userService`/public/v2/users/reset-password/phone/otp/${otp}/verify`, phone)

/**
 * The account is named by `username`, as when signing in by email, and not by `email` as when
 * signing up.
 */
export const resetEmailPasswordApi = (reset: Confirmed & { username: string }) =>
  http.post<MessageReply>(
    userService`/public/v1/enterprise/${enterpriseId()}/users/reset-password/mail`,
    reset,
  )

export const resetPhonePasswordApi = (reset: Confirmed & { phone: PhoneNumberRecord }) =>
  http.post<MessageReply>(
    userService`/public/v2/enterprise/${enterpriseId()}/users/reset-password/phone`,
    reset,
  )

// The user's own account

export const getUserDetailsApi = () =>
  http.get<UserRecord | null>(userService`/v1/users/${auth.id}/enterprise/${enterpriseId()}`)

/**
 * The user is named by the `id` in the body, as the address has none. The type limits the fields
 * only while compiling: a larger object passed from a variable is sent with all it holds.
 */
export const editUserProfileApi = (
  profile: Pick<UserRecord, 'id' | 'firstName' | 'lastName' | 'birthDate' | 'gender'>,
) => http.put(userService`/v1/users`, profile)

/**
 * The answer is a flag in the reply, so a request that succeeds does not by itself mean that the
 * password is right.
 */
export const checkCurrentPasswordApi = (password: { password: string }) =>
  http.post<{ passwordExist?: boolean }>(userService`/v1/password/verify`, password)

/**
 * For a signed-in user: the old password takes the place that the code has in a reset.
 */
export const updatePasswordApi = (change: { id?: Id; newPassword: string; oldPassword: string }) =>
  http.put(userService`/v1/users/password`, change)

// Links

export const urlInfoApi = (link: { url: string }) =>
  http.post<UrlInfoRecord | null>(settingsService`/v1/users/${auth.id}/url-info`, link)
