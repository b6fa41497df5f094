import {
  checkEmailAddressApi,
  checkPhoneNumberApi,
  getEmailSignUpOtpApi,
  getPhoneSignupOtpApi,
  signUpUserWithEmailApi,
  signUpUserWithPhoneApi,
} from '@/api/account'
import type { Way } from '@/account/WaySheet'
import { internationalPhone } from '@/ui/phone/phone'
import { phoneParts, type NewAccount } from './signupRules'

const names = ({ firstName, lastName }: NewAccount) => ({ firstName, lastName })

export const accountExists = async (way: Way, account: NewAccount): Promise<boolean> =>
  way === 'email'
    ? !!(await checkEmailAddressApi(account.email))?.userNameExist
    : !!(await checkPhoneNumberApi(internationalPhone(account.phone)))?.PhoneNumberExist

export const sendCode = (way: Way, account: NewAccount) =>
  way === 'email'
    ? getEmailSignUpOtpApi({ ...names(account), email: account.email })
    : getPhoneSignupOtpApi(phoneParts(account.phone))

export function createAccount(way: Way, account: NewAccount, otp: string) {
  const confirmed = { ...names(account), otp, password: account.password }
  return way === 'email'
    ? signUpUserWithEmailApi({ ...confirmed, email: account.email })
    : signUpUserWithPhoneApi({ ...confirmed, phone: phoneParts(account.phone) })
}
