import type { Id } from '@/records/common'
import { held, pair } from '@/core/hub'

type Stored = { id: Id; [more: string]: unknown }
type Address = Record<string, unknown> | null

/** The events of the profile and payment pages. */
export const pageObservable = {
  ...pair<Stored>()('getEmailObservable', 'triggerEmailObservable'),
  ...pair<Stored>()('getPhoneObservable', 'triggerPhoneObservable'),
  ...pair<{ page: string; data: { id: Id; name: string } }>()(
    'getSearchDataObservable',
    'triggerSearchDataObservable',
  ),
  ...pair<Stored & { isAdded: boolean }>()('getEducationObservable', 'triggerEducationObservable'),
  ...held<{ currentAddress?: Address; permanentAddress?: Address } | null>(null)(
    'getAddressObservable',
    'triggerAddressObservable',
  ),
  ...pair<Stored & { isAdded: boolean }>()('getWorkObservable', 'triggerWorkObservable'),
}
