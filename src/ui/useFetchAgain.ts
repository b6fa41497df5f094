import { useRef, useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'

/** Pictures don't try again by themselves: one with `round` as its key does so once the network is back. */
export function useFetchAgain() {
  const [round, setRound] = useState(0)
  const isMissing = useRef(false)
  useObservable(observables.getInternetReachableObservable, (reachable) => {
    if (!reachable || !isMissing.current) return
    isMissing.current = false
    setRound((now) => now + 1)
  })
  return { round, onError: () => void (isMissing.current = true) }
}
