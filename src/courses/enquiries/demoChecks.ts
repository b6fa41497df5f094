/*
 * Checks the values of a demo form in two steps: first that nothing is missing, then that email
 * and phone are well formed.
 */
import { patterns, required } from '@/ui/form/patterns'
import type { Check } from '@/ui/form/useForm'
import type { Phone } from '@/ui/phone/phone'

export interface DemoValues {
  firstName: string
  lastName: string
  email: string
  phone: Phone
}

/**
 * The phone is replaced by its number, so the text is tested and the message still lands under
 * phone.
 */
const missing = (values: DemoValues) =>
  required(
    { ...values, phone: values.phone.number },
    {
      firstName: 'First Name Required',
      lastName: 'Last Name Required',
      email: 'Email Required',
      phone: 'Phone number required',
    },
  )

export const demoChecks: Check<DemoValues>[] = [
  { test: missing },
  {
    test({ email, phone }) {
      const messages = {
        email: patterns.email.test(email) ? '' : 'Enter a valid email',
        phone: patterns.digits.test(phone.number) ? '' : 'Enter a valid phone number',
      }
      // An empty string marks a field that is fine, and null means both are.
      return messages.email || messages.phone ? messages : null
    },
  },
]
