/*
 * Holds the values of a new account and the checks for one way of signing up. They are listed in
 * order: empty fields, the form of the email or number, the password's own rule, then whether both
 * passwords agree. A test gives null or messages keyed by field.
 */
import { isPassword, tooShort } from '@/account/loginRules'
import type { Way } from '@/account/WaySheet'
import { patterns, required } from '@/ui/form/patterns'
import type { Check } from '@/ui/form/useForm'
import { prefixOf, type Phone } from '@/ui/phone/phone'

export interface NewAccount {
  firstName: string
  lastName: string
  email: string
  phone: Phone
  password: string
  confirmation: string
}

const words = {
  firstName: 'First name required',
  lastName: 'Last name required',
  password: 'Password required',
  confirmation: 'Confirm password required',
}

/** All empty fields speak at once; the other rules one after the other. */
export const signupChecks = (way: Way): Check<NewAccount>[] => [
  {
    // `phone` is an object, so it is taken out of the values and only its number is checked for
    // being empty.
    test: ({ phone, ...v }) =>
      way === 'email'
        ? required(v, { ...words, email: 'Email address required' })
        : required({ ...v, phone: phone.number }, { ...words, phone: 'Phone number required' }),
  },
  {
    when: () => way === 'email',
    test: ({ email }) => (patterns.email.test(email) ? null : { email: 'Enter a valid email address' }),
  },
  {
    when: () => way === 'phone',
    test: ({ phone }) => (patterns.digits.test(phone.number) ? null : { phone: 'Enter a valid number' }),
  },
  { test: ({ password }) => (isPassword(password) ? null : { password: tooShort }) },
  {
    test: ({ password, confirmation }) =>
      password === confirmation ? null : { confirmation: 'Password does not match' },
  },
]

/**
 * Only the number is trimmed: " 98765 " is sent as "98765", with the prefix apart.
 */
export const phoneParts = (phone: Phone) => ({ countryCode: prefixOf(phone), phone: phone.number.trim() })
