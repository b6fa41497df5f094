import { callingData } from '@/core/user/session'
import { countries, countryOf, type Country } from './countries'

export interface Phone {
  country: Country
  /** As typed, without the calling code. */
  number: string
  /** Nobody knew yet where the device is. */
  isGuess?: boolean
}

/** The country where the device is, once that is known. */
export const countryHere = () => countryOf(callingData?.countryCode)

/** An empty number in the country where the device is, as far as that is known. */
export const emptyPhone = (): Phone => {
  const here = countryHere()
  return here ? { country: here, number: '' } : { country: countryOf('IN')!, number: '', isGuess: true }
}

/** "+91" */
export const prefixOf = ({ country }: Phone): string => `+${country.callingCode}`
/** "+919876543210" */
export const internationalPhone = (phone: Phone): string => prefixOf(phone) + phone.number.trim()

/** What the field holds after `text` was typed. A number that was pasted with its calling code brings its country. */
export function typedPhone(phone: Phone, text: string): Phone {
  const pasted = /^(?:\+|00)\s*(\d[\d\s()-]*)$/.exec(text.trim())?.[1]?.replace(/\D/g, '')
  if (!pasted) return { ...phone, number: text }
  // No calling code begins with another one.
  const country = [phone.country, ...countries].find(({ callingCode }) => pasted.startsWith(callingCode))
  if (!country || pasted.length < country.callingCode.length + 4) return { ...phone, number: text }
  return { country, number: pasted.slice(country.callingCode.length) }
}
