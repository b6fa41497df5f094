import { useHeld } from '@/core/hubs/hub'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import type { AddressRecord } from '@/records/profile'

/** Where the user lives, which payments need: undefined until it is known, null when the user has given none. */
export function useAddress(): AddressRecord | null | undefined {
  const addresses = useHeld(pageObservable.getAddressObservable)
  return addresses ? (addresses.permanentAddress ?? null) : undefined
}
