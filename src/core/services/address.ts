import { environmentsProd } from './env'

type Value = string | number | boolean | null | undefined

// Half of an emoji, as a cut text may end, can't be encoded.
const encoded = (text: string) => encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd'))

/** An ordered list of query parameters; a key appended again keeps its place and takes the new value. */
export class HttpParams {
  #pairs = new Map<string, string>()

  append(key: string, value: Exclude<Value, null | undefined>): this {
    this.#pairs.set(key, String(value))
    return this
  }

  toString(): string {
    if (!this.#pairs.size) return ''
    return `?${[...this.#pairs].map((part) => part.map(encoded).join('=')).join('&')}`
  }
}

/** A query from a record: undefined and null leave a key out, an empty text stays. */
export function query(values: Record<string, Value>): HttpParams {
  const params = new HttpParams()
  for (const [key, value] of Object.entries(values)) {
    if (value !== undefined && value !== null) params.append(key, value)
  }
  return params
}

/** Address parsers resolve "." and ".." also when encoded, so neither may stand in a path. */
const refused = (text: string) => text === '' || text === '.' || text === '..'

const routes = new Map<string, string>()

/** By the address as it was asked, the route with its numbers; the latest ones are enough. */
function noteRoute(address: string, route: string) {
  routes.delete(address)
  routes.set(address, route)
  if (routes.size > 200) routes.delete(routes.keys().next().value!)
}

/** What a report may tell of an address: nothing that people typed, and no token or code. */
export const routeOf = (address: string) => routes.get(address) ?? new URL(address).origin

/**
 * Builds the addresses of one service: `classroomService`/v1/classroom/${id}${query({ device })}``.
 * Each value is encoded and stays one segment. An address with a value that can't stand in a path is empty,
 * and `http` refuses an empty address before anything is sent.
 */
const service =
  (base: string) =>
  (texts: readonly string[], ...values: (Value | HttpParams)[]): string => {
    let address = base + texts[0]
    let route = address
    for (const [at, value] of values.entries()) {
      if (value instanceof HttpParams) address += value.toString()
      else {
        const text = String(value ?? '')
        if (refused(text)) return ''
        address += encoded(text)
        route += typeof value === 'number' ? value : '***'
      }
      address += texts[at + 1]
      route += texts[at + 1]
    }
    noteRoute(address, route)
    return address
  }

export const userService = service(environmentsProd.userServiceUrl)
export const classroomService = service(environmentsProd.classroomServiceUrl)
export const settingsService = service(environmentsProd.settingsServiceUrl)
export const authService = service(environmentsProd.authServiceUrl)
export const notificationService = service(environmentsProd.notificationServiceUrl)
export const whiteboardService = service(environmentsProd.webSocketService)
