import { useEffect, useRef } from 'react'

/** A reply that comes when the user has moved on must not move them again: `const here = place.hold()` tells. */
export function usePlace() {
  const moves = useRef(0)
  const left = () => void moves.current++
  useEffect(() => () => void moves.current++, [])
  return {
    left,
    hold() {
      const at = moves.current
      return () => at === moves.current
    },
  }
}
