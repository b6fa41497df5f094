import { retryDelay } from '@/core/services/failure'
import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react'
import { keyOf } from '@/core/kept/cache'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { websocketConnected } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { isIpad } from '@/platform/os'
import type { Id } from '@/records/common'
import { PagedList, type LoadPage, type PagedRules, type PagedState, type Rows } from './pagedList'

/** Only an iPad gets the larger page. */
export const pageSize = (phone: number, ipad: number) => (isIpad ? ipad : phone)

/** For records that hold the whole list at once; a plain list as reply needs nothing. */
export const wholeList = Number.MAX_SAFE_INTEGER

export interface PagedOptions<T> extends Partial<Omit<PagedRules<T>, 'copy'>> {
  /** Search text, filter, period: another key starts another first page. */
  key: readonly unknown[]
  load: LoadPage<T>
  size: number
  /** False while there is nothing to load yet. */
  when?: boolean
  /** Milliseconds to wait after a change of the key. */
  settle?: number
  /** Keeps what has been loaded on the device, for starts without a connection. */
  offlineKey?: 'classroomList' | 'courseList'
  /** Loads again when the realtime channel has come back; on unless switched off. */
  reconnected?: boolean
}

export interface PagedListView<T> extends PagedState<T> {
  /** The user wants the list anew. */
  refresh(): void
  /** Brings it up to date without moving what is on the screen. */
  reload(): void
  more(): void
  /** Loads the remaining pages; rejects when one of them fails. */
  all(): Promise<Rows<T>>
  change(edit: (rows: Rows<T>) => Rows<T>, refill?: boolean): void
  idOf(row: T): Id
  /** The rows answer the newest key: those of another search aren't taken for it. */
  current: boolean
}

/** Phones can't read back a value of megabytes. */
const copied = 200

const idOfRecord = (row: unknown) => (row as { id: Id }).id

function listOf<T>(options: PagedOptions<T>) {
  const { size, id = idOfRecord, nextWhile = 'upTo', onRefresh = 'keep', retry = true } = options
  const { counted = false, offlineKey } = options
  const copy = offlineKey && {
    read: () => storage.get(offlineKey) as Promise<T[] | undefined>,
    write: (rows: Rows<T>) =>
      void storage.set(offlineKey, rows.slice(0, copied) as never).catch(() => undefined),
  }
  const list = new PagedList<T>({ size, id, nextWhile, onRefresh, retry, counted, copy })
  const actions = {
    refresh: () => list.refresh(),
    reload: () => list.reload(),
    more: () => list.more(),
    all: () => list.all(),
    change: (edit: (rows: Rows<T>) => Rows<T>, refill?: boolean) => list.change(edit, refill),
    idOf: list.rules.id,
  }
  return { list, actions }
}

export function usePagedList<T>(options: PagedOptions<T>): PagedListView<T> {
  const { key, when = true, settle = 0, reconnected = true } = options
  const newest = useRef(options)
  useEffect(() => {
    newest.current = options
  })
  const [{ list, actions }] = useState(() => listOf(options))
  const asked = JSON.stringify(keyOf(...key))
  const opened = useRef(false)
  useEffect(() => {
    if (!when) return
    const open = () => {
      opened.current = true
      list.open(newest.current.load, asked)
    }
    if (!settle || !opened.current) return open()
    const timer = setTimeout(open, settle)
    return () => clearTimeout(timer)
  }, [list, asked, when, settle])
  useEffect(() => (when ? () => list.stop() : undefined), [list, when])
  const wasOffline = useRef(false)
  useObservable(observables.getInternetReachableObservable, (reachable) => {
    if (reachable) list.resume()
    // The network may be back without the channel that tells what has changed meanwhile.
    if (reachable && wasOffline.current && reconnected)
      setTimeout(() => {
        if (!websocketConnected) list.reload()
      }, retryDelay)
    wasOffline.current = reachable === false
  })
  useObservable(observables.getSocketReconnectionObservable, () => {
    if (reconnected) list.reload(true)
    else list.resume()
  })
  const state = useSyncExternalStore(list.subscribe, () => list.state)
  return useMemo(() => {
    const isOther = when && state.key !== asked
    return {
      ...state,
      ...actions,
      ...(isOther && list.rules.onRefresh === 'empty' ? { rows: [], failed: undefined } : {}),
      refreshing: when && (isOther || state.refreshing),
      current: !isOther && !state.refreshing && !state.failed,
    }
  }, [state, list, actions, when, asked])
}
