import type { Person } from '../seed/people'
import { fromDevice } from './clock'
import { refuse } from './refusal'
import type { World } from './world'

export interface Upload {
  name: string
  type: string
  bytes: Buffer
}

/** One request, as a handler sees it. The texts of a form are fields of its body. */
export class Call {
  constructor(
    readonly world: World,
    /** Nobody at public addresses, whatever token came along. */
    readonly viewer: Person | undefined,
    readonly query: URLSearchParams,
    readonly headers: Headers,
    readonly body: unknown,
    readonly files: ReadonlyMap<string, Upload>,
  ) {}

  /** Whoever is signed in. */
  get user(): Person {
    return this.viewer ?? refuse(401, 'Unauthorized')
  }

  field(name: string): unknown {
    const { body } = this
    return typeof body === 'object' && body ? (body as Record<string, unknown>)[name] : undefined
  }

  /** A text that has to be there. */
  text(name: string): string {
    return this.note(name).trim() ? this.note(name) : refuse(400, `${name} is required`)
  }

  /** A text that may be empty or left out. */
  note(name: string): string {
    const value = this.field(name) ?? ''
    return typeof value === 'string' ? value : refuse(400, `${name} has to be a text`)
  }

  /** An upload; with a kind, such as "image/", only a file of that kind. */
  file(name: string, kind = ''): Upload {
    const file = this.files.get(name) ?? refuse(400, `${name} is required`)
    return file.type.startsWith(kind) ? file : refuse(400, 'File not supported')
  }

  /** Deletions come with the user's password in a header. */
  confirm() {
    if (this.headers.get('secretkey') !== this.user.password) refuse(400, 'Incorrect Password')
  }

  /** The moment that the app means by a time it sent. */
  when(text: string): Date {
    const time = fromDevice(text, this.headers.get('timezone') ?? undefined)
    return Number.isNaN(time.getTime()) ? refuse(400, 'Bad Request') : time
  }
}
