import { useIsFocused } from '@react-navigation/native'
import { useEffect, useSyncExternalStore } from 'react'

let feet = 0
const listeners = new Set<() => void>()
const add = (more: number) => {
  feet += more
  listeners.forEach((changed) => changed())
}
const subscribe = (changed: () => void) => {
  listeners.add(changed)
  return () => void listeners.delete(changed)
}

/** Marks the page in front as one with buttons at its foot: a form, most of the time. */
export function useFoot(has: boolean) {
  const isMarked = useIsFocused() && has
  useEffect(() => {
    if (!isMarked) return
    add(1)
    return () => add(-1)
  }, [isMarked])
}

/** What floats over the pages keeps away from such a one. */
export const useHasFoot = () => useSyncExternalStore(subscribe, () => feet > 0)
