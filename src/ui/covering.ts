import { useEffect, useSyncExternalStore } from 'react'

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

/** Keeps Android's screen reader out of what lies beneath; iPhones follow `accessibilityViewIsModal`. */
export const beneath = (isHidden: boolean) =>
  ({ importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto' }) as const

export const useBeneath = () => beneath(useIsCovered())
