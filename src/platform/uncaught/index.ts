type Handler = (error: unknown, isFatal?: boolean) => unknown
interface ErrorUtils {
  getGlobalHandler(): Handler
  setGlobalHandler(handler: Handler): void
}

/** For the report of an error; then the app ends, even if that hangs. */
const patience = 3000

let handler: Handler | undefined

/** The platform's own handler still runs afterwards, or the app would stay on a blank screen. */
export function onUncaughtError(handle: Handler): () => void {
  const { ErrorUtils: utils } = globalThis as unknown as { ErrorUtils: ErrorUtils }
  const former = utils.getGlobalHandler()
  handler = handle
  utils.setGlobalHandler((error, isFatal) => {
    const late = new Promise((end) => setTimeout(end, patience))
    void Promise.race([handle(error, isFatal), late]).finally(() => former(error, isFatal))
  })
  return () => utils.setGlobalHandler(former)
}

/** For an error that nobody has caught, but that leaves the app whole: it is told, and the app goes on. */
export function surface(error: unknown) {
  if (handler) return void handler(error, true)
  setTimeout(() => {
    throw error
  })
}
