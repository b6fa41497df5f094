import { steadyNow } from '@/core/common/clock'
import { keyOf, moment } from '@/core/kept/cache'
import { onNewUser } from '@/core/user/session'
import type { PagedListRecord } from '@/records/common'
import type { PagedList, Remembered } from './pagedList'

/** A page that opens within so many milliseconds after the last one with its list begins with what that showed. */
const keepFor = 5 * 60_000

type AnyList = Pick<PagedList<unknown>, 'state' | 'remember' | 'reload'>

const open = new Set<AnyList>()
const closed = new Map<string, { rows: Remembered<unknown>; until: number }>()
interface Ahead {
  asked: number
  time: number
  reply: Promise<unknown>
  rows?: Remembered<unknown>
}
const ahead = new Map<string, Ahead>()
onNewUser(() => {
  closed.clear()
  ahead.clear()
})

export const listKey = (...key: readonly unknown[]) => JSON.stringify(keyOf(...key))

/** Call the result when the page closes. A list follows its page's search, so each page has one of its own. */
export function opened(list: AnyList): () => void {
  open.add(list)
  return () => {
    open.delete(list)
    const now = steadyNow()
    for (const [key, { until }] of closed) if (until < now) closed.delete(key)
    const rows = list.remember()
    if (rows) closed.set(rows.key, { rows, until: now + keepFor })
    // It has been emptied, refused, or left before it was known.
    else if (list.state.key) closed.delete(list.state.key)
  }
}

/** What another page shows under this key, or showed last, or what was asked ahead and is there already. */
export function remembered<T>(key: string): Remembered<T> | undefined {
  const shown = [...open].findLast(({ state }) => state.key === key)?.remember()
  const last = closed.get(key)
  const known = shown ?? (last && last.until >= steadyNow() ? last.rows : ahead.get(key)?.rows)
  return known as Remembered<T> | undefined
}

/** Asks for a list's first page while the page that shows it is still being drawn. */
export function askAhead<T>(key: readonly unknown[], load: () => Promise<PagedListRecord<T> | null>) {
  const name = listKey(...key)
  const early: Ahead = {
    asked: moment(),
    time: steadyNow(),
    reply: load().then((reply) => {
      if (reply?.body?.length) early.rows = { key: name, rows: reply.body, count: reply.length }
      return reply
    }),
  }
  early.reply.catch(() => undefined)
  ahead.set(name, early)
}

/** What was asked ahead serves once, and soon. */
export function askedAhead<R>(key: readonly unknown[]) {
  const name = listKey(...key)
  const found = ahead.get(name)
  ahead.delete(name)
  return found && steadyNow() - found.time < 10_000
    ? (found as { asked: number; reply: Promise<R> })
    : undefined
}

/** Brings lists up to date from anywhere, by the beginning of their key: `refreshList('coupons', courseId)`. */
export function refreshList(...key: readonly [name: string, ...unknown[]]) {
  const beginning = listKey(...key).slice(0, -1)
  for (const list of open) if (list.state.key?.startsWith(beginning)) list.reload(true)
}
