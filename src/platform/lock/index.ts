const last = new Map<string, Promise<unknown>>()

/** Runs one after the other whatever bears the same name. */
export function inTurn<T>(name: string, run: () => Promise<T>): Promise<T> {
  const mine = (last.get(name) ?? Promise.resolve()).then(run, run)
  const end = mine.catch(() => undefined)
  last.set(name, end)
  void end.then(() => last.get(name) === end && last.delete(name))
  return mine
}

const held: string[] = []

/** Tells everybody that something goes on here, until the returned function has run. */
export function hold(name: string): () => Promise<void> {
  held.push(name)
  return async () => {
    const at = held.indexOf(name)
    if (at >= 0) held.splice(at, 1)
  }
}

/** Without a name: whether anything is. */
export const isHeld = async (name?: string): Promise<boolean> =>
  name === undefined ? held.length > 0 : held.includes(name)
