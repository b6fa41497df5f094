import { getUserAddressApi } from '@/api/contactDetails'
import { useHeld } from '@/core/hubs/hub'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { upToDate } from '@/core/services/attempt'
import { auth, sessionNumber } from '@/core/user/session'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'

/** The app asks at its start only, and the user may have moved on another device since. */
export async function readOwnAddress() {
  const session = sessionNumber
  const newest = await upToDate(() => pageObservable.getAddressObservable().value, getUserAddressApi)
  if (newest && session === sessionNumber) pageObservable.triggerAddressObservable(newest)
  // Whoever has none yet can still be asked for one.
  return newest ?? {}
}

/** Where the signed-in user lives: undefined until it is known, null when the user has given none. */
export function useOwnAddress() {
  const held = useHeld(pageObservable.getAddressObservable)
  const load = useLoad(['ownAddress', auth.id], readOwnAddress)
  useReloadOnFocus(load.reload)
  const known = held ?? load.data
  return { address: known === undefined ? undefined : (known?.permanentAddress ?? null), load }
}
