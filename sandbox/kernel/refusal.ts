/** What a service says when it doesn't do what it was asked. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly more: Record<string, unknown> = {},
  ) {
    super(message)
  }
}

/** Ends the request: `refuse(403, 'Access denied')`. A wrong password or code is a 400: a 401 signs people out. */
export function refuse(status: number, message: string, more?: Record<string, unknown>): never {
  throw new Refusal(status, message, more)
}
