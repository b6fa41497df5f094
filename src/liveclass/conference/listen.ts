interface Source {
  addEventListener(event: string, listener: (...values: never[]) => void): void
  removeEventListener(event: string, listener: (...values: never[]) => void): void
}

/** Listens to several events of one source; the result ends that. */
export function listen(source: Source, listeners: Record<string, (...values: never[]) => void>): () => void {
  const entries = Object.entries(listeners)
  for (const [event, listener] of entries) source.addEventListener(event, listener)
  return () => {
    for (const [event, listener] of entries) source.removeEventListener(event, listener)
  }
}

/** Runs one step after another, each once those before it have ended. */
export function inTurn() {
  let last: Promise<unknown> = Promise.resolve()
  return <T>(step: () => Promise<T>): Promise<T> => {
    const next = last.then(step, step)
    last = next.catch(() => undefined)
    return next
  }
}
