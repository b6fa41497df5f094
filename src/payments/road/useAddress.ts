import { getUserAddressApi } from '@/api/contactDetails'
import { useHeld } from '@/core/hubs/hub'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { auth, isSignedIn } from '@/core/user/session'
import type { AddressRecord } from '@/records/profile'
import { useLoad } from '@/ui/data/useLoad'

/** The address as far as it is known, and whether its answer is still under way. */
export function useAddressLoad() {
  const held = useHeld(pageObservable.getAddressObservable)
  // The app asks at its start, and may have been refused then.
  const load = useLoad(['userAddress', auth.id], getUserAddressApi, { when: !held && isSignedIn() })
  const addresses = held ?? load.data
  const address: AddressRecord | null | undefined = addresses
    ? (addresses.permanentAddress ?? null)
    : undefined
  return { address, isDue: !addresses && load.loading }
}

/** Where the user lives, which payments need: undefined until it is known, null when the user has given none. */
export const useAddress = () => useAddressLoad().address
