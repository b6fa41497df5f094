import { useEffect, useRef } from 'react'

/** The player tells the length of a video soon after it is ready; one that can't isn't waited for. */
const patience = 5000

export function useLength() {
  const length = useRef<number>(undefined)
  const told = useRef<(seconds: number) => void>(undefined)
  useEffect(() => () => told.current?.(0), [])
  return {
    set(seconds: number) {
      length.current = seconds
      told.current?.(seconds)
    },
    get: () =>
      length.current ??
      new Promise<number>((done) => {
        told.current = done
        setTimeout(() => done(0), patience)
      }),
  }
}
