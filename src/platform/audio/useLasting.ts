import { useCallback, useEffect, useEffectEvent, useRef } from 'react'

/** A player also stops for a moment while it seeks or fetches: what counts is how things stand a little later. */
export function useLasting(look: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const onQuiet = useEffectEvent(look)
  useEffect(() => () => clearTimeout(timer.current), [])
  const changed = useRef(() => {})
  useEffect(() => {
    changed.current = () => {
      clearTimeout(timer.current)
      timer.current = setTimeout(() => onQuiet(), 500)
    }
  }, [])
  return useCallback(() => changed.current(), [])
}
