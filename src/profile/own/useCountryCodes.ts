import { useState } from 'react'
import { getCountryCodesApi } from '@/api/contactDetails'
import { callingData } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { CountryCodeRecord } from '@/records/profile'
import { useLoad } from '@/ui/data/useLoad'
import { codeOfCountry, usualCode } from './phoneCodes'

interface Options {
  when?: boolean
  /** The one that was chosen before. */
  first?: Id
}

/** The service's list of country codes, with the chosen one. */
export function useCountryCodes({ when = true, first }: Options = {}) {
  const load = useLoad<CountryCodeRecord[]>(['countryCodes'], getCountryCodesApi, { when })
  const codes = load.data ?? []
  const [picked, setPicked] = useState<Id | { country: string } | undefined>(first)
  const found =
    typeof picked === 'object' ? codeOfCountry(codes, picked.country) : codes.find(({ id }) => id === picked)
  return {
    codes,
    /** None before the list is there. */
    chosen: found ?? usualCode(codes, callingData?.callingCode),
    choose: setPicked as (id: Id) => void,
    /** Follows a country that was chosen elsewhere in the form, also before the list is there. */
    follow(country: string) {
      const known = codeOfCountry(codes, country)
      if (known || !codes.length) setPicked(known?.id ?? { country })
    },
    failed: load.failed,
    reload: load.reload,
  }
}
