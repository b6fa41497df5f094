type Handler = (error: unknown, isFatal?: boolean) => void

export function onUncaughtError(handle: Handler): () => void {
  const onError = (event: ErrorEvent) => handle(event.error ?? event.message, true)
  window.addEventListener('error', onError)
  return () => window.removeEventListener('error', onError)
}
