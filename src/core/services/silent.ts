/** Sends a request whose outcome nobody waits for; a failure is dropped. */
export const silent = (request: Promise<unknown>): void => void request.catch(() => undefined)
