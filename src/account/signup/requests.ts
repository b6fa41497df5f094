/*
 * Turns the form's values into requests, with `way` choosing between the email and the phone
 * endpoints. Creating an account has a second road: when the failure may have left an account
 * behind, the same password is used to sign in.
 */
import {
  checkEmailAddressApi,
  checkPhoneNumberApi,
  getEmailSignUpOtpApi,
  getPhoneSignupOtpApi,
  signInWithEmailApi,
  signInWithPhoneNumberApi,
  signUpUserWithEmailApi,
  signUpUserWithPhoneApi,
} from '@/api/account'
import { isWrongCode } from '@/account/useOtpEntry'
import type { Way } from '@/account/WaySheet'
import type { LoginReplyRecord } from '@/records/user'
import { internationalPhone } from '@/ui/phone/phone'
import { phoneParts, type NewAccount } from './signupRules'

const names = ({ firstName, lastName }: NewAccount) => ({ firstName, lastName })

/**
 * A missing reply or flag counts as no account, while a failed request still throws.
 */
export const accountExists = async (way: Way, account: NewAccount): Promise<boolean> =>
  way === 'email'
    ? !!(await checkEmailAddressApi(account.email))?.userNameExist
    : !!(await checkPhoneNumberApi(internationalPhone(account.phone)))?.PhoneNumberExist

export const sendCode = (way: Way, account: NewAccount) =>
  way === 'email'
    ? getEmailSignUpOtpApi({ ...names(account), email: account.email })
    : getPhoneSignupOtpApi(phoneParts(account.phone))

function create(way: Way, account: NewAccount, otp: string) {
  const confirmed = { ...names(account), otp, password: account.password }
  return way === 'email'
    ? signUpUserWithEmailApi({ ...confirmed, email: account.email })
    : signUpUserWithPhoneApi({ ...confirmed, phone: phoneParts(account.phone) })
}

const signIn = (way: Way, { email, phone, password }: NewAccount) =>
  way === 'email'
    ? signInWithEmailApi({ username: email, password })
    : signInWithPhoneNumberApi({ phone: internationalPhone(phone), password })

/** Those that may have been made without anybody having heard of it. */
const asked = new WeakSet<NewAccount>()

/** Makes the account. When only the answer gets lost, the account is there all the same, and its password opens it. */
export async function createAccount(way: Way, account: NewAccount, otp: string): Promise<LoginReplyRecord> {
  // Read before this try is noted, so it speaks of earlier tries only.
  const mayExist = asked.has(account)
  // The object is the key, so a retry must pass the same one.
  asked.add(account)
  try {
    return await create(way, account, otp)
  } catch (error) {
    // On a first try a wrong code means nothing was made, so the note is taken back. After a lost
    // answer it may only mean that the code is used up, so the sign-in is tried.
    if (!mayExist && isWrongCode(error)) {
      asked.delete(account)
      throw error
    }
    // When that fails too, the error of the creation is thrown, which tells more about the code
    // than a refused login.
    return signIn(way, account).catch(() => {
      throw error
    })
  }
}
