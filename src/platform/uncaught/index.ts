type Handler = (error: unknown, isFatal?: boolean) => void
interface ErrorUtils {
  getGlobalHandler(): Handler
  setGlobalHandler(handler: Handler): void
}

/** The platform's own handler still runs afterwards, or the app would stay on a blank screen. */
export function onUncaughtError(handle: Handler): () => void {
  const { ErrorUtils: utils } = globalThis as unknown as { ErrorUtils: ErrorUtils }
  const former = utils.getGlobalHandler()
  utils.setGlobalHandler((error, isFatal) => {
    handle(error, isFatal)
    former(error, isFatal)
  })
  return () => utils.setGlobalHandler(former)
}
