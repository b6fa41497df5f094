type Handler = (error: unknown, isFatal?: boolean) => void

export function onUncaughtError(handle: Handler): () => void {
  const onError = ({ error }: ErrorEvent) => {
    // Without an error the browser only complains, about its own layout for one.
    if (error) handle(error, true)
  }
  window.addEventListener('error', onError)
  return () => window.removeEventListener('error', onError)
}

/** A browser tells the handler, and goes on. */
export const surface = (error: unknown) =>
  void setTimeout(() => {
    throw error
  })
