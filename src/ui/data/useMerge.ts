import { useObservable, type Observable } from '@/core/hubs/hub'
import type { PagedListView } from './usePagedList'
import { placeOf, type Rows } from './pagedList'

type Place = 'top' | 'end' | 'ignore'

export interface MergeRule<T, E> {
  /** False for events of another classroom, course or owner. */
  mine?(event: E): boolean
  record(event: E): T
  gone?(event: E): boolean
  /** Where a row goes that isn't held; none is added to a search. */
  unknown?: Place | ((row: T) => Place)
  /** What takes a held row's place; null removes it. */
  known?(old: T, next: T): T | null
  refill?: boolean
}

/** The rows after an event: a record is dropped, replaced in its place, or added. */
export function merged<T>(
  rows: Rows<T>,
  record: T,
  gone: boolean,
  idOf: (row: T) => string | number,
  { unknown = 'top', known }: Pick<MergeRule<T, never>, 'unknown' | 'known'> = {},
): Rows<T> {
  const at = placeOf(rows, idOf(record), idOf)
  if (at < 0) {
    const place = gone ? 'ignore' : typeof unknown === 'function' ? unknown(record) : unknown
    return place === 'ignore' ? rows : place === 'top' ? [record, ...rows] : [...rows, record]
  }
  const next = gone ? null : known ? known(rows[at]!, record) : record
  if (next === rows[at]) return rows
  return next === null ? rows.filter((_, i) => i !== at) : rows.map((row, i) => (i === at ? next : row))
}

/** Keeps a list current: the app's own changes and other people's arrive through the same hub, in any order. */
export function useMerge<T, E>(list: PagedListView<T>, get: () => Observable<E>, rule: MergeRule<T, E>) {
  // Rows of shared records are drawn from the cache, which hears the event itself.
  const known = list.kind ? (old: T) => old : undefined
  useObservable(get, (event) => {
    if (rule.mine?.(event) === false) return
    const gone = rule.gone ? rule.gone(event) : !!(event as { delete?: boolean }).delete
    const record = rule.record(event)
    const { unknown = 'top' } = rule
    const wanted = typeof unknown === 'function' ? unknown(record) : unknown
    if (!list.holds(list.idOf(record)) && (gone || wanted !== 'ignore')) list.recount()
    // Whoever adds something sees it, at the end of what is loaded; its page finds it there.
    const place = list.search ? 'ignore' : wanted
    list.change(
      (rows) => merged(rows, record, gone, list.idOf, { known, ...rule, unknown: place }),
      rule.refill,
    )
  })
}
