/** More than the app's files take on most lines; nobody waits longer for them. */
const patience = 15_000

/** Has the browser keep the app's own files, so that it starts without a connection and shows what was downloaded. */
export async function keepApp(): Promise<void> {
  // Pages without a secure connection have no workers; while the app is developed, its files change all the time.
  if (__DEV__ || !('serviceWorker' in navigator) || !navigator.onLine) return
  const worker = navigator.serviceWorker
  await worker.register('/keeper.js').then(
    () => Promise.race([worker.ready, new Promise((done) => setTimeout(done, patience))]),
    () => undefined,
  )
}
