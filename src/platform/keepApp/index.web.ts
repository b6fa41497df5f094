/** Has the browser keep the app's own files, so that it starts without a connection and shows what was downloaded. */
export async function keepApp(): Promise<void> {
  // Pages without a secure connection have no workers; while the app is developed, its files change all the time.
  if (__DEV__ || !('serviceWorker' in navigator)) return
  await navigator.serviceWorker.register('/keeper.js').catch(() => undefined)
}
