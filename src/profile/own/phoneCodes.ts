import type { CountryCodeRecord } from '@/records/profile'
import { patterns } from '@/ui/form/patterns'

type Codes = readonly CountryCodeRecord[]

/** The one to begin with: of the country where the device is, otherwise India's, otherwise the first. */
export const usualCode = (codes: Codes, callingCode?: string | number) =>
  codes.find(({ code }) => code === (callingCode ? `+${callingCode}` : '+91')) ?? codes[0]

export const codeOfCountry = (codes: Codes, name: string) =>
  codes.find(({ country = '' }) => country.toLowerCase().startsWith(name.toLowerCase()))

/** India's numbers have ten digits; of others we know only that they are digits. */
export const isPhoneNumber = (number: string, code?: string) =>
  number !== '' && patterns.digits.test(number) && (code !== '+91' || number.length === 10)
