import { useLayoutEffect, useRef, useState } from 'react'

/** Does what the newest function does and stays the same one, so that memoised rows aren't drawn again. */
export function useStable<A extends unknown[], R>(call: (...args: A) => R): (...args: A) => R {
  const newest = useRef(call)
  useLayoutEffect(() => {
    newest.current = call
  })
  const [stable] = useState(
    () =>
      (...args: A) =>
        newest.current(...args),
  )
  return stable
}
