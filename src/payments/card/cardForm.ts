import { patterns, required } from '@/ui/form/patterns'
import type { Check } from '@/ui/form/useForm'

export interface CardValues {
  name: string
  email: string
  phone: string
  /** A whole card has been typed. */
  card: boolean
}

export const cardChecks: Check<CardValues>[] = [
  {
    test: ({ name, email, phone }) =>
      required(
        { name, email, phone },
        {
          name: 'Please enter your name',
          email: 'Please enter your email',
          phone: 'Please enter your phone number',
        },
      ),
  },
  { test: ({ email }) => (patterns.email.test(email) ? null : { email: 'Enter a valid email address' }) },
  { test: ({ phone }) => (patterns.phone.test(phone) ? null : { phone: 'Enter a valid phone number' }) },
  { test: ({ phone }) => (phone.startsWith('+') ? null : { phone: 'Please include your country code' }) },
  { test: ({ card }) => (card ? null : { card: 'Please enter your card details' }) },
]
