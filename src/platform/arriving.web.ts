const pause = 2000

/** Code that a browser fetches once it is needed: a network that is away only delays it. */
export async function arriving<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await load()
    } catch {
      await new Promise((next) => setTimeout(next, pause))
    }
  }
}
