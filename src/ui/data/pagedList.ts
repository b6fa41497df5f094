import { retryDelay } from '@/core/cache'
import { asFailure, shouldRetryApiCall } from '@/core/failure'
import { sameId } from '@/core/ids'
import { sessionNumber } from '@/core/session'
import type { ApiErrorRecord, Id, PagedListRecord } from '@/records/common'

export type Rows<T> = readonly T[]
export type LoadPage<T> = (index: number, size: number) => Promise<PagedListRecord<T>>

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
  copy?: { read(): Promise<T[] | undefined>; write(rows: T[]): void }
}

export interface PagedState<T> {
  rows: Rows<T>
  /** The server's total, moved by one with each event. */
  count: number
  /** Grows with each first page: the list is drawn anew from its top. */
  generation: number
  /** A first page has answered, for whatever key. */
  loaded: boolean
  refreshing: boolean
  loadingMore: boolean
  /** Why the last load ended without an answer. */
  failed: ApiErrorRecord | undefined
  /** The rows are the copy on the device. */
  fromDevice: boolean
}

const start: PagedState<never> = {
  rows: [],
  count: 0,
  generation: 0,
  loaded: false,
  refreshing: true,
  loadingMore: false,
  failed: undefined,
  fromDevice: false,
}

/** The paging of one list, apart from how it is drawn. */
export class PagedList<T> {
  state: PagedState<T> = start
  #listeners = new Set<() => void>()
  /** The load of the key that was asked last, and of the one that answered last. */
  #asked: LoadPage<T> | undefined
  #answered: LoadPage<T> | undefined
  #lastPage = -1
  #rowsHaveGone = false
  /** One load at a time: whatever belongs to an older run is dropped. */
  #run = 0
  #retry: ReturnType<typeof setTimeout> | undefined
  /** What happened while a load was under way: its reply may not know of it. */
  #meanwhile: ((rows: Rows<T>) => Rows<T>)[] = []
  #again = false
  #waiting = false
  #stopped = false

  constructor(readonly rules: PagedRules<T>) {}

  subscribe = (changed: () => void) => {
    this.#listeners.add(changed)
    return () => void this.#listeners.delete(changed)
  }

  #set(patch: Partial<PagedState<T>>) {
    this.state = { ...this.state, ...patch }
    for (const changed of this.#listeners) changed()
  }

  /** Starts a first page for a new search text, filter or period. */
  open(load: LoadPage<T>) {
    this.#stopped = false
    this.#asked = load
    void this.#first()
  }

  stop() {
    this.#stopped = true
    this.#run++
    clearTimeout(this.#retry)
    this.#waiting = false
  }

  /** Loads the list anew; while a first page is under way only `evenThen` asks for another after it. */
  refresh(evenThen = false) {
    if (!this.#asked) return
    if (this.state.refreshing && !this.#waiting) this.#again ||= evenThen
    else void this.#first()
  }

  /** The network or the realtime channel is back: what got no answer is asked again. */
  resume() {
    const { failed } = this.state
    if (this.#waiting || (failed && !failed.status)) void this.#first()
  }

  async #first() {
    const load = this.#asked!
    const earlier = this.state
    this.#again = false
    this.#set({
      refreshing: true,
      loadingMore: false,
      failed: undefined,
      ...(this.rules.onRefresh === 'empty' ? { rows: [] } : {}),
    })
    await this.#load(load, 0, {
      answered: ({ body, length }) => {
        this.#answered = load
        this.#lastPage = 0
        this.#rowsHaveGone = false
        const { rows, count } = this.#catchUp(body, length)
        this.#set({
          rows,
          count,
          generation: this.state.generation + 1,
          loaded: true,
          refreshing: false,
          fromDevice: false,
        })
        this.rules.copy?.write([...rows])
        if (this.#again) void this.#first()
      },
      failed: async (failed, run) => {
        const rows = this.state.rows.length ? this.state.rows : earlier.rows
        this.#set({ refreshing: false, failed, rows })
        if (failed.status || rows.length) return
        const copy = await this.rules.copy?.read().catch(() => undefined)
        if (copy?.length && run === this.#run) this.#set({ rows: copy, count: copy.length, fromDevice: true })
      },
    })
  }

  #nextPage() {
    const { rows } = this.state
    const next = this.#lastPage + 1
    // The server's pages have moved up by what has gone, so the next rows lie in the page with the gap.
    return this.#rowsHaveGone ? Math.min(next, Math.floor(rows.length / this.rules.size)) : next
  }

  #hasNext(): boolean {
    const { rows, count } = this.state
    const { size, nextWhile } = this.rules
    const next = this.#nextPage()
    if (next <= this.#lastPage) return rows.length < count
    if (nextWhile === 'below') return next * size < count
    return (nextWhile === 'upTo' ? next : next - 1) * size <= count
  }

  /** Asks for the next page when there is one. */
  more() {
    const { refreshing, loadingMore, fromDevice } = this.state
    if (refreshing || loadingMore || fromDevice || !this.#answered || !this.#hasNext()) return
    this.#next().catch(() => undefined) // the state tells
  }

  async #next(): Promise<void> {
    const page = this.#nextPage()
    this.#set({ loadingMore: true, failed: undefined })
    let problem: ApiErrorRecord | undefined
    await this.#load(this.#answered!, page, {
      answered: ({ body, length }) => {
        this.#lastPage = page
        this.#rowsHaveGone = false
        const { id } = this.rules
        const fresh = new Map(body.map((row) => [String(id(row)), row]))
        const held = this.state.rows.map((row) => {
          const key = String(id(row))
          const newer = fresh.get(key)
          fresh.delete(key)
          return newer ?? row
        })
        const { rows, count } = this.#catchUp([...held, ...fresh.values()], length)
        this.#set({ rows, count, loadingMore: false })
      },
      failed: (failed) => {
        problem = failed
        this.#set({ loadingMore: false, failed })
      },
    })
    if (problem) throw problem
  }

  /** Loads every remaining page; rejects at the first one that fails. */
  async all(): Promise<Rows<T>> {
    while (!this.state.fromDevice && this.state.rows.length < this.state.count) {
      const held = this.state.rows.length
      const run = this.#run
      await this.#next()
      if (this.#run !== run + 1 || this.state.rows.length <= held) break
    }
    return this.state.rows
  }

  #catchUp(rows: Rows<T>, total: number) {
    const now = this.#meanwhile.reduce((held, edit) => edit(held), rows)
    return { rows: now, count: Math.max(total + now.length - rows.length, now.length) }
  }

  /** Applies an event to the rows held, and again to the reply of a load under way. */
  change(edit: (rows: Rows<T>) => Rows<T>, refill = true) {
    const { rows, count, refreshing, loadingMore } = this.state
    if (refreshing || loadingMore) this.#meanwhile.push(edit)
    const next = edit(rows)
    if (next === rows) return
    if (next.length < rows.length) this.#rowsHaveGone = true
    this.#set({ rows: next, count: Math.max(count + next.length - rows.length, next.length) })
    if (refill && next.length < rows.length && next.length < this.rules.size) this.more()
  }

  /** One page, tried again every 5 seconds while the failure's status allows it. */
  async #load(
    load: LoadPage<T>,
    page: number,
    then: {
      answered(reply: PagedListRecord<T>): void
      failed(error: ApiErrorRecord, run: number): void | Promise<void>
    },
  ) {
    clearTimeout(this.#retry)
    this.#waiting = false
    const run = ++this.#run
    const session = sessionNumber
    const current = () => run === this.#run && !this.#stopped && session === sessionNumber
    this.#meanwhile = []
    for (;;) {
      try {
        const reply = await load(page, this.rules.size)
        if (current())
          then.answered({ body: reply?.body ?? [], length: reply?.length ?? reply?.body?.length ?? 0 })
        return
      } catch (error) {
        if (!current()) return
        const failure = asFailure(error)
        if (!this.rules.retry || !shouldRetryApiCall(failure.status))
          return void (await then.failed(failure, run))
        this.#waiting = true
        await new Promise<void>((resolve) => {
          this.#retry = setTimeout(resolve, retryDelay)
        })
        if (!current()) return
        this.#waiting = false
      }
    }
  }

  holds = (id: Id) => this.state.rows.some((row) => sameId(this.rules.id(row), id))
}
