import type { CountryCodeRecord } from '@/records/profile'
import { patterns } from '@/ui/form/patterns'

type Codes = readonly CountryCodeRecord[]

/** The one to begin with: of the country where the device is, otherwise India's, otherwise the first. */
export const usualCode = (codes: Codes, callingCode?: string | number) =>
  codes.find(({ code }) => code === (callingCode ? `+${callingCode}` : '+91')) ?? codes[0]

/** The country's own, otherwise the first whose name begins like it: the list may say more than the name. */
export function codeOfCountry(codes: Codes, name: string) {
  const wanted = name.toLowerCase()
  const names = codes.map(({ country = '' }) => country.toLowerCase())
  const at = names.indexOf(wanted)
  return codes[at < 0 ? names.findIndex((country) => country.startsWith(wanted)) : at]
}

/** A number belongs to a code. India's have ten digits; of others we know only that they are digits. */
export const isPhoneNumber = (number: string, code: string | undefined) =>
  !!code && number !== '' && patterns.digits.test(number) && (code !== '+91' || number.length === 10)
