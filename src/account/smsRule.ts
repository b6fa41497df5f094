import type { Country } from '@/ui/phone/countries'
import type { Phone } from '@/ui/phone/phone'
import { isWrongLength } from './loginRules'

export const tooManyMessages =
  'Sending multiple SMS to same number is not allowed. Please try again after sometime.'

/** Codes by SMS go only to India's numbers; the text for any other country. */
export const smsRefusal = ({ callingCode, name }: Country): string | undefined =>
  callingCode === '91' ? undefined : `Sending SMS to ${name} is temporarily unavailable.`

/** What is wrong with a number that is to get a code by SMS. */
export function smsNumberMessage(phone: Phone): string | undefined {
  const number = phone.number.trim()
  const refusal = smsRefusal(phone.country)
  if (refusal) return refusal
  return !number || /[.-]/.test(number) || isWrongLength(phone) ? 'Enter a valid phone number' : undefined
}
