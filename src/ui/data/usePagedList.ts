import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react'
import { keyOf } from '@/core/cache'
import { useObservable } from '@/core/hub'
import { observables } from '@/core/hubs/observables'
import { storage } from '@/core/storage'
import { isIpad } from '@/platform/os'
import type { Id } from '@/records/common'
import { PagedList, type LoadPage, type PagedRules, type PagedState, type Rows } from './pagedList'

/** Only an iPad gets the larger page. */
export const pageSize = (phone: number, ipad: number) => (isIpad ? ipad : phone)

/** For replies that hold the whole list at once. */
export const wholeList = Number.MAX_SAFE_INTEGER

export interface PagedOptions<T> extends Partial<Omit<PagedRules<T>, 'copy'>> {
  /** Search text, filter, period: another key starts another first page. */
  key: readonly unknown[]
  load: LoadPage<T>
  size: number
  when?: boolean
  /** Milliseconds to wait after a change of the key. */
  settle?: number
  /** Keeps the first page on the device for starts without a connection. */
  offlineKey?: 'classroomList' | 'courseList'
  /** Loads again when the realtime channel has come back; on unless switched off. */
  reconnected?: boolean
}

export interface PagedListView<T> extends PagedState<T> {
  refresh(): void
  more(): void
  all(): Promise<Rows<T>>
  change(edit: (rows: Rows<T>) => Rows<T>, refill?: boolean): void
  idOf(row: T): Id
}

const idOfRecord = (row: unknown) => (row as { id: Id }).id

export function usePagedList<T>(options: PagedOptions<T>): PagedListView<T> {
  const { key, when = true, settle = 0, reconnected = true, offlineKey } = options
  const newest = useRef(options)
  useEffect(() => {
    newest.current = options
  })
  const [list] = useState(
    () =>
      new PagedList<T>({
        id: idOfRecord,
        nextWhile: 'upTo',
        onRefresh: 'keep',
        retry: true,
        ...options,
        copy: offlineKey && {
          read: () => storage.get(offlineKey) as Promise<T[] | undefined>,
          write: (rows) => void storage.set(offlineKey, rows as never).catch(() => undefined),
        },
      }),
  )
  const asked = JSON.stringify(keyOf(...key))
  const opened = useRef(false)
  useEffect(() => {
    if (!when) return
    const open = () => {
      opened.current = true
      list.open(newest.current.load)
    }
    if (!settle || !opened.current) return open()
    const timer = setTimeout(open, settle)
    return () => clearTimeout(timer)
  }, [list, asked, when, settle])
  useEffect(() => () => list.stop(), [list])
  useObservable(observables.getInternetReachableObservable, (reachable) => {
    if (reachable) list.resume()
  })
  useObservable(observables.getSocketReconnectionObservable, () => {
    if (reconnected) list.refresh(true)
    else list.resume()
  })
  const state = useSyncExternalStore(list.subscribe, () => list.state)
  return useMemo(
    () => ({
      ...state,
      refresh: () => list.refresh(),
      more: () => list.more(),
      all: () => list.all(),
      change: (edit, refill) => list.change(edit, refill),
      idOf: list.rules.id,
    }),
    [state, list],
  )
}
