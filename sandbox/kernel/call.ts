import type { Person } from '../seed/people'
import { fromDevice } from './clock'
import { refuse } from './refusal'
import type { World } from './world'

export interface Upload {
  name: string
  type: string
  bytes: Buffer
}

/** One request, as a handler sees it. */
export class Call {
  constructor(
    readonly world: World,
    /** Nobody at public addresses, whatever token came along. */
    readonly viewer: Person | undefined,
    readonly query: URLSearchParams,
    readonly body: unknown,
    readonly files: Map<string, Upload>,
    readonly headers: Headers,
  ) {}

  /** Whoever is signed in. */
  get user(): Person {
    return this.viewer ?? refuse(401, 'Unauthorized')
  }

  optional(name: string): unknown {
    const { body } = this
    return typeof body === 'object' && body ? (body as Record<string, unknown>)[name] : undefined
  }

  /** A text of the body that has to be there. */
  text(name: string): string {
    const value = this.optional(name)
    if (typeof value !== 'string' || !value.trim()) refuse(400, `${name} is required`)
    return value
  }

  file(name: string): Upload {
    return this.files.get(name) ?? refuse(400, `${name} is required`)
  }

  /** A time of the body or query, in the zone of the device that sent it. */
  when(text: string): Date {
    const time = fromDevice(text, this.headers.get('timezone') ?? undefined)
    return Number.isNaN(time.getTime()) ? refuse(400, 'Bad Request') : time
  }
}
