/*
 * Turns an e-mail address or a phone number into one object of password reset requests, so a
 * caller can go through them without asking which of the two it holds. Each builder closes over
 * what was typed at that moment, so a corrected entry needs a new object. Requests get the trimmed
 * text, while the texts on screen keep the typed one.
 */
import {
  checkEmailAddressApi,
  checkPhoneNumberApi,
  getEmailPasswordResetOtp,
  getPhonePasswordResetOtp,
  resetEmailPasswordApi,
  resetPhonePasswordApi,
  signInWithEmailApi,
  signInWithPhoneNumberApi,
  verifyEmailPasswordResetOtp,
  verifyPhonePasswordResetOtp,
} from '@/api/account'
import type { MessageReply } from '@/records/common'
import type { LoginReplyRecord } from '@/records/user'
import { internationalPhone, prefixOf, type Phone } from '@/ui/phone/phone'

/** Whose password is reset: the same requests for an address and for a number. */
export interface Identity {
  /** As typed, for the texts. */
  shown: string
  exists(): Promise<boolean>
  sendCode(): Promise<MessageReply | null>
  verify(code: string): Promise<MessageReply | null>
  reset(otp: string, password: string): Promise<unknown>
  signIn(password: string): Promise<LoginReplyRecord>
}

export function byEmail(typed: string): Identity {
  const email = typed.trim()
  return {
    shown: typed,
    // An empty reply counts as "does not exist", just like a reply whose flag is false.
    exists: async () => !!(await checkEmailAddressApi(email))?.userNameExist,
    sendCode: () => getEmailPasswordResetOtp(email),
    verify: (code) => verifyEmailPasswordResetOtp(email, code),
    reset: (otp, password) => resetEmailPasswordApi({ otp, password, username: email }),
    signIn: (password) => signInWithEmailApi({ username: email, password }),
  }
}

export function byPhone(typed: Phone): Identity {
  // The code and reset requests take prefix and number apart; exists and signIn take them joined
  // by internationalPhone.
  const phone = { countryCode: prefixOf(typed), phone: typed.number.trim() }
  return {
    shown: typed.number,
    exists: async () => !!(await checkPhoneNumberApi(internationalPhone(typed)))?.PhoneNumberExist,
    sendCode: () => getPhonePasswordResetOtp(phone),
    // The code comes first here, but second in the e-mail call.
    verify: (code) => verifyPhonePasswordResetOtp(code, phone),
    reset: (otp, password) => resetPhonePasswordApi({ otp, password, phone }),
    signIn: (password) => signInWithPhoneNumberApi({ phone: internationalPhone(typed), password }),
  }
}
