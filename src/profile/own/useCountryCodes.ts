import { useState } from 'react'
import { getCountryCodesApi } from '@/api/contactDetails'
import { callingData } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { CountryCodeRecord } from '@/records/profile'
import { useLoad } from '@/ui/data/useLoad'
import { codeOfCountry, usualCode } from './phoneCodes'

/** The service's list of country codes, with the chosen one. */
export function useCountryCodes(when = true, first?: Id) {
  const codes = useLoad<CountryCodeRecord[]>(['countryCodes'], getCountryCodesApi, { when }).data ?? []
  const [picked, setPicked] = useState(first)
  const chosen = codes.find(({ id }) => id === picked) ?? usualCode(codes, callingData?.callingCode)
  return {
    codes,
    chosen,
    choose: setPicked,
    /** Follows a country that was chosen elsewhere in the form. */
    follow(country: string) {
      const found = codeOfCountry(codes, country)
      if (found) setPicked(found.id)
    },
  }
}
