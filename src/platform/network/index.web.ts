/**
 * Reports the browser's online flag at once and at each change, without a name; the returned
 * function removes both listeners.
 */
export function listenToNetwork(heard: (reachable: boolean | null, name?: string) => void): () => void {
  const tell = () => heard(navigator.onLine)
  tell()
  window.addEventListener('online', tell)
  window.addEventListener('offline', tell)
  return () => {
    window.removeEventListener('online', tell)
    window.removeEventListener('offline', tell)
  }
}
