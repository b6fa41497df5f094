import { DOMImplementation, DOMParser, XMLSerializer } from '@xmldom/xmldom'

type Loose = Record<string, unknown>
const scope = globalThis as unknown as Loose
const nothing = () => undefined

/** What the library asks of a document's parts that the package's can't do. */
function teach(page: Document) {
  const firstOf = function (this: Element, name: string) {
    return this.getElementsByTagName(name)[0] ?? null
  }
  const children = {
    configurable: true,
    get(this: Element) {
      return Array.from(this.childNodes).filter(({ nodeType }) => nodeType === 1)
    },
  }
  const remove = function (this: Element) {
    this.parentNode?.removeChild(this)
  }
  const kinds = [page, page.documentElement].map((node) => Object.getPrototypeOf(node) as object)
  for (const kind of kinds) {
    Object.defineProperty(kind, 'children', children)
    Object.assign(kind, { querySelector: firstOf, remove })
  }
}

/** A document in which the library can build and search the texts that it exchanges with the server. */
function makeDocument() {
  const implementation = new DOMImplementation()
  const page = new DOMParser().parseFromString('<html><head></head><body></body></html>', 'text/xml')
  teach(page)
  const [head, body] = Array.from(page.documentElement.childNodes)
  Object.assign(implementation, { createHTMLDocument: () => makeDocument() })
  return Object.assign(page, {
    head,
    body,
    cookie: '',
    readyState: 'complete',
    implementation,
    addEventListener: nothing,
    removeEventListener: nothing,
  })
}

/**
 * The library is written for browsers. While it is read it also looks for one: it takes phones for those of years
 * ago, which spoke a dialect that they have forgotten, and does better with them as Chrome.
 */
export async function asBrowser<T>(read: () => Promise<T>): Promise<T> {
  const page = makeDocument()
  const missing: Loose = {
    window: scope,
    document: page,
    DOMParser,
    XMLSerializer,
    addEventListener: nothing,
    removeEventListener: nothing,
    location: { href: 'https://localhost/', protocol: 'https:', hostname: 'localhost', search: '', hash: '' },
  }
  for (const [name, value] of Object.entries(missing)) scope[name] ??= value
  const own = scope.navigator as Loose
  Object.defineProperty(scope, 'navigator', {
    configurable: true,
    writable: true,
    value: { mediaDevices: own.mediaDevices, userAgent: 'Mozilla/5.0 Chrome/124.0.0.0', product: 'Gecko' },
  })
  try {
    return await read()
  } finally {
    Object.defineProperty(scope, 'navigator', { configurable: true, writable: true, value: own })
  }
}
