const last = new Map<string, Promise<unknown>>()

/** Runs one after the other whatever bears the same name. */
export function inTurn<T>(name: string, run: () => Promise<T>): Promise<T> {
  const mine = (last.get(name) ?? Promise.resolve()).then(run, run)
  const end = mine.catch(() => undefined)
  last.set(name, end)
  void end.then(() => last.get(name) === end && last.delete(name))
  return mine
}
