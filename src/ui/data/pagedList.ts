import { asFailure, isOffline, shouldRetryApiCall, retryDelay } from '@/core/services/failure'
import { steadyNow } from '@/core/common/clock'
import { sessionNumber } from '@/core/user/session'
import type { ApiErrorRecord, Id, PagedListRecord } from '@/records/common'

export type Rows<T> = readonly T[]

const places = new WeakMap<Rows<unknown>, Map<string, number>>()
/** Where a row stands; -1 when it isn't held. Events come in thousands, into lists as long. */
export function placeOf<T>(rows: Rows<T>, id: Id, idOf: (row: T) => Id): number {
  const known = places.get(rows) ?? new Map(rows.map((row, at) => [String(idOf(row)), at]))
  places.set(rows, known)
  return known.get(String(id)) ?? -1
}

/** One page, or a reply that holds the whole list. */
export type LoadPage<T> = (index: number, size: number) => Promise<PagedListRecord<T> | T[] | null>

export interface PagedRules<T> {
  size: number
  id(row: T): Id
  /** Whether page n is asked for: n × size ≤ total, < total, or (n − 1) × size ≤ total. */
  nextWhile: 'upTo' | 'below' | 'beyond'
  /** Whether a refresh shows the rows that it replaces. */
  onRefresh: 'keep' | 'empty'
  /** False: a failure is final. */
  retry: boolean
  /** The copy on the device, shown when the first page can't be reached. */
  copy?: { read(): Promise<T[] | undefined>; write(rows: Rows<T>): void }
}

export interface PagedState<T> {
  rows: Rows<T>
  /** How many there are, as far as the service has said. */
  count: number
  /** What the user has asked for with it: search text, filter, period. */
  key?: string
  /** Grows with each list that the user asked for: it is drawn anew from its top. */
  generation: number
  /** A first page has answered, for this key or for the one whose rows are still shown. */
  loaded: boolean
  refreshing: boolean
  loadingMore: boolean
  /** Why the last request brought nothing; it may be tried again behind that. */
  failed: ApiErrorRecord | undefined
  /** The rows are the copy on the device. */
  fromDevice: boolean
}

/** What a page that opens later can begin with. */
export interface Remembered<T> {
  key: string
  rows: Rows<T>
  count: number
}

const none: Rows<never> = []
const start: PagedState<never> = {
  rows: none,
  count: 0,
  generation: 0,
  loaded: false,
  refreshing: true,
  loadingMore: false,
  failed: undefined,
  fromDevice: false,
}

type Answer<T> =
  | { body: T[]; length?: number; whole?: boolean; failed?: undefined }
  | { failed: ApiErrorRecord }
type Outcome = Promise<ApiErrorRecord | undefined>

/** Events may come in hundreds a second: those that follow within so many milliseconds are drawn together. */
const together = 50

/** The most pages that are asked for together. */
const mostPages = 5

/** An empty reply behind the first page, or one without a total, doesn't say that rows have gone. */
const tellsTotal = ({ body, length = 0 }: { body: unknown[]; length?: number }) => length > body.length

/** The paging of one list, apart from how it is drawn. */
export class PagedList<T> {
  state: PagedState<T> = start
  #listeners = new Set<() => void>()
  /** What is held, also while a refresh shows an empty list. */
  #rows: Rows<T> = none
  /** The load of the key that was asked last, and of the one that answered last. */
  #asked: LoadPage<T> | undefined
  #answered: LoadPage<T> | undefined
  /** The newest page asked for, and the last one received. */
  #page = 0
  #lastPage = 0
  /** So many rows of the server's list have been received without a gap, counted from its top. */
  #covered = 0
  /** How many rows the last page brought that weren't held. */
  #fresh = 0
  /** One load at a time: whatever belongs to an older run is dropped. */
  #run = 0
  #retry: ReturnType<typeof setTimeout> | undefined
  /** Ends the wait for the next try. */
  #wake: (() => void) | undefined
  #recounting: ReturnType<typeof setTimeout> | undefined
  #waiting = false
  #again = false
  /** A request is under way, or about to be sent again. */
  #busy = false
  /** The rows belong to the key before: when this one fails, they must not stand under it. */
  #isOther = false
  /** The rows are from an earlier visit: nothing of them stays that the first page doesn't confirm. */
  #isOld = false
  #session = -1
  /** What happened since the request under way was sent: its reply may not know of it. */
  #meanwhile: ((rows: Rows<T>) => Rows<T>)[] = []
  #goneMeanwhile = 0
  #backMeanwhile = false
  /** What events have put at the end, though more pages follow, and no page has brought yet. */
  #atEnd = new Set<string>()

  constructor(
    readonly rules: PagedRules<T>,
    earlier?: Remembered<T>,
  ) {
    if (!earlier) return
    this.#isOld = true
    this.#rows = earlier.rows
    this.state = { ...start, ...earlier, generation: 1, loaded: true, refreshing: false }
  }

  /** Only what has been answered for its key, and no more than can be brought up to date at once. */
  remember(): Remembered<T> | undefined {
    const { key, count, loaded, refreshing, fromDevice } = this.state
    if (key === undefined || !loaded || refreshing || fromDevice || !this.#rows.length) return undefined
    if (this.#session !== sessionNumber) return undefined
    return { key, count, rows: this.#rows.slice(0, mostPages * this.rules.size) }
  }

  subscribe = (changed: () => void) => {
    this.#listeners.add(changed)
    return () => void this.#listeners.delete(changed)
  }

  #set(patch: Partial<PagedState<T>>, isEvent = false) {
    const next = { ...this.state, ...patch }
    this.state = { ...next, rows: next.refreshing && this.rules.onRefresh === 'empty' ? none : this.#rows }
    if (isEvent && steadyNow() - this.#toldAt < together) this.#telling ??= setTimeout(this.#tell, together)
    else this.#tell()
  }

  #toldAt = -Infinity
  #telling: ReturnType<typeof setTimeout> | undefined
  #tell = () => {
    clearTimeout(this.#telling)
    this.#telling = undefined
    this.#toldAt = steadyNow()
    for (const changed of this.#listeners) changed()
  }

  /** Starts a first page for a new search text, filter or period. */
  open(load: LoadPage<T>, key?: string) {
    this.#isOther = this.state.key !== key || (!!this.#asked && this.#asked !== load)
    this.state = { ...this.state, key }
    this.#asked = load
    void this.#first(this.#isOld)
  }

  /** Nobody looks any more: replies, retries and calls that come later do nothing. */
  stop() {
    this.#asked = this.#answered = undefined
    this.#begin(0)
  }

  /** The user wants the list anew. */
  refresh() {
    if (this.#asked && (!this.state.refreshing || this.#waiting)) void this.#first()
  }

  /** Brings the rows up to date where they stand; while a first page is under way only `evenThen` asks for another. */
  reload(evenThen = false) {
    if (!this.#asked) return
    if (this.#busy && !this.#page && !this.#waiting) this.#again ||= evenThen
    else void this.#first(true)
  }

  /** The network or the realtime channel is back: what got no answer is asked again. */
  resume() {
    const { failed } = this.state
    if (this.#busy) this.#backMeanwhile = true
    else if (this.#asked && failed && !failed.status) this.#askAgain()
  }

  /** What has failed last. */
  #askAgain() {
    void (this.#page ? this.#next() : this.#first(true))
  }

  /** The end of the rows is in sight: asks for what failed, or for the next page when there is one. */
  more() {
    if (this.#busy || this.state.fromDevice || !this.#answered) return
    if (this.state.failed) this.#askAgain()
    else if (this.#hasNext()) void this.#next()
  }

  /** Loads every remaining page. Rejects when one is refused; undefined when the list becomes another one meanwhile. */
  async all(): Promise<Rows<T> | undefined> {
    const list = this.#asked
    for (;;) {
      if (!list || list !== this.#asked) return undefined
      if (this.#busy && !this.#page && !this.#waiting) {
        // What brings the rows up to date ends first.
        await this.#nextChange()
        continue
      }
      const { refreshing, fromDevice } = this.state
      const isFirst = refreshing || fromDevice || !this.#answered
      if (!isFirst && this.isWhole()) return this.#rows
      const run = this.#run
      const failed = await (isFirst ? this.#first() : this.#next())
      if (failed) throw failed
      if (!isFirst && !this.#fresh && run + 1 === this.#run) return this.#rows
    }
  }

  #nextChange = () =>
    new Promise<void>((resolve) => {
      const stop = this.subscribe(() => {
        stop()
        resolve()
      })
    })

  /** Applies an event to the rows held, and again to the reply of a load under way. */
  change(edit: (rows: Rows<T>) => Rows<T>, refill = true) {
    if (this.#busy) this.#meanwhile.push(edit)
    const rows = this.#rows
    this.#rows = edit(rows)
    if (this.#rows === rows) return
    const added = this.#rows.length - rows.length
    const last = this.#rows.at(-1)
    if (added > 0 && last !== rows.at(-1)) this.#atEnd.add(String(this.rules.id(last!)))
    const count = this.#counted(this.state.count, added)
    if (added < 0 || this.isWhole()) this.#covered = Math.max(0, this.#covered + added)
    if (added < 0) this.#goneMeanwhile -= added
    this.#set({ count }, true)
    if (refill && added < 0) this.#refill()
  }

  /** Every row of the server's list is held. */
  isWhole = () => this.#covered >= this.state.count

  /** A row that events bring may be new, or one of a page not loaded yet: then only the service knows the count. */
  #counted = (count: number, added: number) =>
    Math.max(added < 0 || this.#covered >= count ? count + added : count, this.#rows.length)

  /** Asks how many there are, once for all that happens within a second. */
  recount() {
    if (this.isWhole()) return
    this.#recounting ??= setTimeout(async () => {
      this.#recounting = undefined
      const list = this.#asked
      const reply = await list?.(0, 1).catch(() => undefined)
      if (reply && !Array.isArray(reply) && list === this.#asked && !this.#recounting)
        this.#set({ count: Math.max(reply.length, this.#rows.length) })
    }, 1000)
  }

  /** Rows that have gone may leave the list too short to be scrolled to its end. */
  #refill() {
    const { length } = this.#rows
    const isShort = length < this.rules.size && length < this.state.count
    if (isShort && this.#nextPage() <= this.#lastPage) this.more()
  }

  /** Takes the place of whatever is under way; the result tells whether nothing has taken this one's since. */
  #begin(page: number) {
    clearTimeout(this.#retry)
    this.#wake?.()
    this.#waiting = false
    this.#busy = !!this.#asked
    this.#page = page
    const run = ++this.#run
    const session = sessionNumber
    return () => run === this.#run && session === sessionNumber
  }

  /** One page, tried again every 5 seconds while the failure's status allows it. */
  async #ask(load: LoadPage<T>, isCurrent: () => boolean, size = this.rules.size): Promise<Answer<T>> {
    const page = this.#page
    for (;;) {
      this.#meanwhile = []
      this.#goneMeanwhile = 0
      this.#backMeanwhile = false
      try {
        const reply = await load(page, size)
        const whole = Array.isArray(reply)
        const body = whole ? reply : (reply?.body ?? [])
        for (const row of body) this.#atEnd.delete(String(this.rules.id(row)))
        return { body, length: reply?.length, whole }
      } catch (error) {
        const failed = asFailure(error)
        if (!isCurrent()) return { failed }
        // The connection was lost and came back before the request knew.
        if (isOffline(failed) && this.#backMeanwhile) continue
        if (!this.rules.retry || !shouldRetryApiCall(failed.status)) return { failed }
        this.#waiting = true
        // Nobody watches a spinner for something that was refused, though it is asked for again.
        if (!page) this.#failed(failed)
        await new Promise<void>((resolve) => {
          this.#wake = resolve
          this.#retry = setTimeout(resolve, retryDelay)
        })
        this.#waiting = false
        if (!isCurrent()) return { failed }
      }
    }
  }

  #failed(failed: ApiErrorRecord, patch: Partial<PagedState<T>> = {}) {
    if (this.#isOther) {
      this.#isOther = false
      this.#rows = none
      this.#answered = undefined
      Object.assign(patch, { count: 0, loaded: false, ...patch })
    }
    this.#set({ refreshing: false, failed, ...patch })
  }

  /** Holds the rows of a reply together with what happened since it was asked for. */
  #hold(page: number, rows: Rows<T>, total: number, size = this.rules.size, whole = false) {
    this.#lastPage = Math.max(page, Math.ceil(size / this.rules.size) - 1)
    if (whole) this.#covered = Infinity
    else if (this.#covered >= page * size)
      this.#covered = Math.max(0, (page + 1) * size - this.#goneMeanwhile)
    this.state = { ...this.state, count: total }
    this.#rows = this.#meanwhile.reduce((held, edit) => edit(held), rows)
    this.rules.copy?.write(this.#rows)
    return this.#counted(total, this.#rows.length - rows.length)
  }

  async #first(isQuiet = false): Outcome {
    const load = this.#asked!
    const isCurrent = this.#begin(0)
    this.#again = false
    const { size, id } = this.rules
    // Under the reader's finger nothing jumps: the rows held are asked for together.
    const isReload = isQuiet && !this.#isOther && !this.state.fromDevice && this.#rows.length > 0
    const part = isReload ? size * Math.min(mostPages, Math.ceil(this.#rows.length / size)) : size
    const asked = isReload ? part * Math.ceil(this.#rows.length / part) : size
    if (!isReload) this.#set({ refreshing: true, loadingMore: false, failed: undefined })
    else if (this.state.loadingMore) this.#set({ loadingMore: false })
    const answer = await this.#ask(isReload ? this.#inParts(load, part, isCurrent) : load, isCurrent, asked)
    if (!isCurrent()) return undefined
    this.#busy = false
    if (answer.failed) {
      const copy =
        answer.failed.status || (this.#rows.length && !this.#isOther) ? undefined : await this.#readCopy()
      if (!isCurrent()) return undefined
      if (copy?.length) this.#isOther = false
      // Whoever is refused has lost what was shown at the last visit.
      else if (this.#isOld && answer.failed.status) this.#isOther = true
      if (copy?.length) this.#rows = copy
      this.#failed(answer.failed, copy?.length ? { count: copy.length, fromDevice: true } : {})
      if (this.#again) void this.#first(true)
      return answer.failed
    }
    const { body, length = body.length, whole } = answer
    this.#answered = load
    this.#session = sessionNumber
    this.#isOther = false
    const rows = new Map(body.map((row) => [String(id(row)), row]))
    if (isReload && !this.#isOld && length > body.length)
      for (const row of this.#rows) {
        const key = String(id(row))
        if (this.#atEnd.has(key) && !rows.has(key)) rows.set(key, row)
      }
    this.#isOld = false
    const count = this.#hold(0, [...rows.values()], length, asked, whole)
    this.#set({
      count,
      generation: this.state.generation + (isReload ? 0 : 1),
      loaded: true,
      refreshing: false,
      failed: undefined,
      fromDevice: false,
    })
    if (this.#again) void this.#first(true)
    else this.#refill()
    return undefined
  }

  /** Whoever has scrolled far down gets all these rows, one part after the other. */
  #inParts =
    (load: LoadPage<T>, part: number, isCurrent: () => boolean): LoadPage<T> =>
    async (_, asked) => {
      const first = await load(0, part)
      if (!first || Array.isArray(first)) return first
      const body = [...first.body]
      let { length } = first
      for (let page = 1; page * part < Math.min(asked, length) && isCurrent(); page++) {
        const next = (await load(page, part)) as PagedListRecord<T> | null
        if (!next) break
        body.push(...next.body)
        if (!tellsTotal(next)) continue
        // Rows that have gone between two parts moved another one from the second into the first.
        if (next.length < length) this.#again = true
        length = next.length
      }
      return { ...first, body, length }
    }

  #readCopy = async () => this.rules.copy?.read().catch(() => undefined)

  /** The server's pages move up by what has gone, so the next rows may lie in a page received before. */
  #nextPage = () => Math.floor(this.#covered / this.rules.size)

  #hasNext(): boolean {
    const { count } = this.state
    const { size, nextWhile } = this.rules
    const next = this.#nextPage()
    // An event may have taken a row from the count that the reply had left out already.
    if (next <= this.#lastPage) return this.#rows.length < count || this.#lastPage > 0
    if (nextWhile === 'below') return next * size < count
    return (nextWhile === 'upTo' ? next : next - 1) * size <= count
  }

  async #next(): Outcome {
    const page = this.#nextPage()
    const isCurrent = this.#begin(page)
    this.#set({ loadingMore: true, failed: undefined })
    const answer = await this.#ask(this.#answered!, isCurrent)
    if (!isCurrent()) return undefined
    this.#busy = false
    if (answer.failed) {
      this.#set({ loadingMore: false, failed: answer.failed })
      return answer.failed
    }
    const { id, size } = this.rules
    const fresh = new Map(answer.body.map((row) => [String(id(row)), row]))
    const held = this.#rows.map((row) => {
      const key = String(id(row))
      const newer = fresh.get(key)
      fresh.delete(key)
      return newer ?? row
    })
    this.#fresh = fresh.size
    const known = this.state.count
    const hasLost = tellsTotal(answer) && answer.length! < known
    const total = tellsTotal(answer) || !answer.body.length ? (answer.length ?? 0) : known
    const count = this.#hold(page, [...held, ...fresh.values()], total)
    this.#set({ count, loadingMore: false })
    // No event has told yet who has gone, and another row has moved up into a page received before.
    if (hasLost) return this.#first(true)
    // Events had brought this page's rows already. The list hasn't grown, so scrolling won't ask for the next one.
    if (!fresh.size && page < Math.floor(this.#rows.length / size) && this.#hasNext()) return this.#next()
    this.#refill()
    return undefined
  }

  holds = (id: Id) => placeOf(this.#rows, id, this.rules.id) >= 0
}
