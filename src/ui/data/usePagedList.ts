import { retryDelay } from '@/core/services/failure'
import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react'
import { learn, useRecord, type RecordKind, type Records } from '@/core/kept/cache'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { websocketConnected } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { isIpad } from '@/platform/os'
import type { Id } from '@/records/common'
import { askedAhead, listKey, opened, remembered } from './lists'
import { PagedList, type LoadPage, type PagedRules, type PagedState, type Rows } from './pagedList'

/** Only an iPad gets the larger page. */
export const pageSize = (phone: number, ipad: number) => (isIpad ? ipad : phone)

/** For records that hold the whole list at once; a plain list as reply needs nothing. */
export const wholeList = Number.MAX_SAFE_INTEGER

/** The kinds of records whose short form a row can be. */
type KindOf<T> = { [K in RecordKind]: Records[K] extends T ? K : never }[RecordKind]

export interface PagedOptions<T> extends Partial<Omit<PagedRules<T>, 'copy'>> {
  /** The list's own name, then what its rows depend on (search text, filter, period): another key is another list. */
  key: readonly [name: string, ...unknown[]]
  load: LoadPage<T>
  size: number
  /**
   * Rows of shared records: what they tell goes into the cache, and each is drawn as its record now stands.
   * Not for what somebody else has joined, where the roles may not be the reader's.
   */
  kind?: KindOf<T>
  /**
   * Never begins with what was there at the last visit: for people to choose from, and for what is worked out once,
   * when the list has opened.
   */
  fresh?: boolean
  /** False while there is nothing to load yet. */
  when?: boolean
  /** What is typed to find some of the rows, as a part of the key. Whether a new row fits is for the service to say. */
  search?: string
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
  /** Loads the remaining pages. Rejects when one is refused; undefined when the list becomes another one meanwhile. */
  all(): Promise<Rows<T> | undefined>
  change(edit: (rows: Rows<T>) => Rows<T>, refill?: boolean): void
  /** A row that isn't loaded has come or gone: the service is asked for the count. */
  recount(): void
  holds(id: Id): boolean
  idOf(row: T): Id
  /** The rows answer the newest key: those of another search aren't taken for it. */
  current: boolean
  search?: string
  kind?: KindOf<T>
}

/** The newest of a row: its record, where the list has a kind. */
export function useRow<T>(kind: KindOf<T> | undefined, row: T): T {
  const record = useRecord(kind ?? 'classroom', kind && idOfRecord(row)) as T | undefined
  return record ?? row
}

/** Phones can't read back a value of megabytes. */
const copied = 200

const idOfRecord = (row: unknown) => (row as { id: Id }).id

/** What the rows of a reply tell is known to every page. */
const learning =
  <T>({ key, kind, load }: PagedOptions<T>): LoadPage<T> =>
  (index, size) => {
    const early = index ? undefined : askedAhead<Awaited<ReturnType<LoadPage<T>>>>(key)
    const ask = () => early?.reply ?? load(index, size)
    return kind ? learn(kind as RecordKind, ask as () => Promise<never>, early?.asked) : ask()
  }

const keyOfList = <T>({ key, search }: PagedOptions<T>) =>
  listKey(...key, ...(search === undefined ? [] : [search]))

function listOf<T>(options: PagedOptions<T>) {
  // A search text in its place would mix this list with others.
  if (__DEV__ && !/^[a-z]{2}/i.test(options.key[0])) throw new Error('The key of a list begins with its name')
  const { size, id = idOfRecord, nextWhile = 'upTo', onRefresh = 'keep', retry = true } = options
  const { offlineKey, kind } = options
  const stored = () => storage.get(offlineKey!) as Promise<T[] | undefined>
  const copy = offlineKey && {
    // Whatever is held is newer.
    read: () => (kind ? learn(kind as RecordKind, stored as () => Promise<never>, 0) : stored()),
    write: (rows: Rows<T>) =>
      void storage.set(offlineKey, rows.slice(0, copied) as never).catch(() => undefined),
  }
  const earlier = options.fresh ? undefined : remembered<T>(keyOfList(options))
  const list = new PagedList<T>({ size, id, nextWhile, onRefresh, retry, copy }, earlier)
  const actions = {
    refresh: () => list.refresh(),
    reload: () => list.reload(),
    more: () => list.more(),
    all: () => list.all(),
    change: (edit: (rows: Rows<T>) => Rows<T>, refill?: boolean) => list.change(edit, refill),
    recount: () => list.recount(),
    holds: list.holds,
    idOf: list.rules.id,
  }
  return { list, actions }
}

export function usePagedList<T>(options: PagedOptions<T>): PagedListView<T> {
  const { kind, search, when = true, settle = 0, reconnected = true } = options
  const newest = useRef(options)
  useEffect(() => {
    newest.current = options
  })
  const [{ list, actions }] = useState(() => listOf(options))
  const asked = keyOfList(options)
  const wasOpened = useRef(false)
  useEffect(() => {
    if (!when) return
    const open = () => {
      wasOpened.current = true
      list.open(learning(newest.current), asked)
    }
    if (!settle || !wasOpened.current) return open()
    const timer = setTimeout(open, settle)
    return () => clearTimeout(timer)
  }, [list, asked, when, settle])
  useEffect(() => {
    if (!when) return
    const close = opened(list)
    return () => {
      close()
      list.stop()
    }
  }, [list, when])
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
    // Whoever catches up by itself does so from the first answer on.
    if (reconnected || !list.state.loaded) list.reload(true)
    else list.resume()
  })
  const state = useSyncExternalStore(list.subscribe, () => list.state)
  return useMemo(() => {
    const isOther = when && state.key !== asked
    return {
      ...state,
      ...actions,
      kind,
      search,
      ...(isOther && list.rules.onRefresh === 'empty' ? { rows: [], failed: undefined } : {}),
      refreshing: when && (isOther || state.refreshing),
      current: !isOther && !state.refreshing && state.loaded,
    }
  }, [state, list, actions, kind, search, when, asked])
}
