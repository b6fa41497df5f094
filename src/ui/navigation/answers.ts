import { useEffect } from 'react'

const asked = new Map<string, (value: never) => void>()
let count = 0

function answer(ask: string, value?: unknown) {
  asked.get(ask)?.(value as never)
  asked.delete(ask)
}

/** Opens a page that picks something and waits for it; undefined when the page is left without an answer. */
export const askPage = <T>(open: (ask: string) => void) =>
  new Promise<T | undefined>((done) => {
    const ask = String(++count)
    asked.set(ask, done)
    open(ask)
  })

/** In the page that picks: hands the choice to exactly the form that asked. */
export function useAnswer(ask: string) {
  useEffect(() => () => answer(ask), [ask])
  return (value: unknown) => answer(ask, value)
}
