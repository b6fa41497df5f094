/*
 * Holds the rules for logging in by e-mail or phone, and the wording of what the server refuses.
 * The two lists of checks are run in order and the first that fails speaks, so moving a check
 * changes which message a user sees. A check returns null when it passes, or messages keyed by
 * field. The length rule for passwords is shared with newPassword.
 */
import type { ApiErrorRecord } from '@/records/common'
import type { Check } from '@/ui/form/useForm'
import { patterns, required } from '@/ui/form/patterns'
import { prefixOf, type Phone } from '@/ui/phone/phone'

export const tooShort = 'Password must be at least 6 characters long'
/**
 * Counts the text as it stands, blanks included: five characters fail, six pass. Trimming is left
 * to readPassword.
 */
export const isPassword = (text: string) => text.length >= 6

export interface EmailLogin {
  username: string
  password: string
}
export const emailLoginChecks: Check<EmailLogin>[] = [
  { test: (v) => required(v, { username: 'Enter a valid email address', password: tooShort }) },
  {
    test: ({ username }) =>
      patterns.email.test(username) ? null : { username: 'Enter a valid email address' },
  },
  { test: ({ password }) => (isPassword(password) ? null : { password: tooShort }) },
]

/** India's numbers have ten digits; of the others no rule is known. */
export const isWrongLength = (phone: Phone): boolean =>
  prefixOf(phone) === '+91' && phone.number.trim().length !== 10

export interface PhoneLoginValues {
  phone: Phone
  password: string
}
/**
 * Missing values come first, then characters other than digits, then the password, and the length
 * of the number last. Nine Indian digits with a five-character password therefore name the
 * password.
 */
export const phoneLoginChecks: Check<PhoneLoginValues>[] = [
  {
    // Both fields are answered at once; '' marks the one that is filled.
    test: ({ phone, password }) =>
      phone.number && password
        ? null
        : {
            phone: phone.number ? '' : 'Phone number required',
            password: password ? '' : 'Password required',
          },
  },
  { test: ({ phone }) => (patterns.digits.test(phone.number) ? null : { phone: 'Enter a valid number' }) },
  { test: ({ password }) => (isPassword(password) ? null : { password: 'Enter a valid password' }) },
  { test: ({ phone }) => (isWrongLength(phone) ? { phone: 'Enter a valid number' } : null) },
]

/** The messages under the fields for what the server refused; null when only a general word is left. */
export function refusedLogin(
  error: ApiErrorRecord,
  field: 'username' | 'phone',
): Record<string, string> | null {
  if (error.message?.includes('Incorrect Password')) return { password: 'Incorrect Password' }
  if (error.message?.includes('User Not Found')) {
    // The key is the field's name, so the message lands under the input that the page shows.
    return { [field]: `No user found with this ${field === 'phone' ? 'number' : 'email'}` }
  }
  // Details can come in another shape than text; they then count as empty, so includes can't
  // throw.
  const details = typeof error.details === 'string' ? error.details : ''
  if (field === 'phone' && details.includes('[Invalid number]')) return { phone: 'Invalid phone number' }
  return null
}
