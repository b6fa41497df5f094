import { useEffect, useSyncExternalStore } from 'react'
import { beneath } from '@/platform/beneath'

let covers = 0
const listeners = new Set<() => void>()

function count(by: 1 | -1) {
  covers += by
  listeners.forEach((changed) => changed())
}

const subscribe = (changed: () => void) => {
  listeners.add(changed)
  return () => void listeners.delete(changed)
}

/** For what lies over all pages without being a dialog, as long as nothing of them can be seen or used. */
export function useCovering(isOn: boolean) {
  useEffect(() => {
    if (!isOn) return
    count(1)
    return () => count(-1)
  }, [isOn])
}

const isCovered = () => covers > 0
const useIsCovered = () => useSyncExternalStore(subscribe, isCovered, isCovered)

export const useBeneath = () => beneath(useIsCovered())
