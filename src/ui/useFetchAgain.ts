import { useRef, useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'

/**
 * Pictures don't try again by themselves: one with this `key` does so once the network is back. The address is part
 * of it because a picture that returns to an earlier one while its page is hidden may never say that it has loaded.
 */
export function useFetchAgain(address?: string | null) {
  const [round, setRound] = useState(0)
  const isMissing = useRef(false)
  useObservable(observables.getInternetReachableObservable, (reachable) => {
    if (!reachable || !isMissing.current) return
    isMissing.current = false
    setRound((now) => now + 1)
  })
  return { key: `${round} ${address}`, round, onError: () => void (isMissing.current = true) }
}
