/** Runs one after the other whatever bears the same name, in all windows of the browser. */
export const inTurn = <T>(name: string, run: () => Promise<T>): Promise<T> =>
  // Pages without a secure connection have no locks; they run side by side.
  'locks' in navigator ? (navigator.locks.request(name, run) as Promise<T>) : run()
