import { keepPreviousData, useQuery, type QueryKey } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { changeData, keyOf, loadAgain, loadForCache, queryClient, tryAgain } from '@/core/kept/cache'
import { asFailure, shouldRetryApiCall } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { ApiErrorRecord } from '@/records/common'

export interface LoadOptions {
  /** False while there is nothing to load yet. */
  when?: boolean
  /** Shows the value of the former key until the new one has answered. */
  keep?: boolean
  /** Milliseconds to wait after a change of the key. */
  settle?: number
  /** Never shown from the cache, for what costs money; with `keep` the last value stands until `current` is true. */
  fresh?: boolean
  /** A failure that no further try can mend, such as a record that is gone. */
  final?(error: ApiErrorRecord): boolean
}

export interface Load<T> {
  /** null is an answer ("there is none"); undefined means that nothing is known yet. */
  data: T | null | undefined
  /** Only while nothing is held: a reload never hides a page. */
  loading: boolean
  /** The newest request for the newest key has answered. */
  current: boolean
  /** Why there is nothing to show; the load may be tried again behind that. */
  failed: ApiErrorRecord | undefined
  reload(): void
  /** Applies an event; one that comes before the first answer leads to one more load. */
  change(edit: (old: T) => T): void
}

/** Pulling the page down loads it again. */
export const pullToReload = (load: Pick<Load<unknown>, 'data' | 'current' | 'failed' | 'reload'>) => ({
  refreshing: !!load.data && !load.current && !load.failed,
  onRefresh: load.reload,
})

/** The key that has stood for some time. */
function useSettled(key: QueryKey, ms: number): { queryKey: QueryKey; settled: boolean } {
  const text = JSON.stringify(key)
  const [stood, settle] = useState(text)
  useEffect(() => {
    if (!ms) return
    const timer = setTimeout(() => settle(text), ms)
    return () => clearTimeout(timer)
  }, [text, ms])
  const settled = !ms || text === stood
  return { queryKey: settled ? key : JSON.parse(stood), settled }
}

/**
 * Loads one thing and follows it in the shared cache: `useLoad(['course', id], () => getCourseById(id))`.
 * Tries again every 5 seconds while the failure's status allows it, and once the network is back.
 * A load that puts the reply into a record of its own has to throw when it is empty: the page can't tell any more.
 */
export function useLoad<T>(
  key: readonly unknown[],
  load: () => Promise<T>,
  options: LoadOptions = {},
): Load<T> {
  const { when = true, keep = false, settle = 0, fresh = false, final } = options
  const { queryKey, settled } = useSettled(keyOf(...key), settle)
  const { data, error, failureReason, status, isPlaceholderData, isFetching } = useQuery<
    T | null,
    ApiErrorRecord
  >(
    {
      queryKey,
      queryFn: () => loadForCache(queryKey, load),
      // Until the new key has settled, `load` would answer for it under the old one.
      enabled: when && settled,
      ...(fresh ? { gcTime: 0, refetchOnMount: 'always' } : {}),
      ...(keep ? { placeholderData: keepPreviousData } : {}),
      ...(final
        ? {
            retry: (_count: number, e: unknown) =>
              !final(asFailure(e)) && shouldRetryApiCall(asFailure(e).status),
          }
        : {}),
    },
    queryClient,
  )
  useObservable(observables.getSocketReconnectionObservable, () => {
    // Where a load returns nothing meanwhile, the page would go with what was typed there.
    if (when && (keep || !fresh)) loadAgain(queryKey)
  })
  const shown = fresh && !keep && (isFetching || !settled) ? undefined : data
  const isWaiting = shown === undefined || isPlaceholderData
  const reason = status === 'error' && !isFetching ? error : isWaiting ? failureReason : null
  const failed = reason ? asFailure(reason) : undefined
  return {
    data: shown,
    loading: when && shown === undefined && !failed,
    current: settled && !isFetching && !isPlaceholderData && status === 'success',
    failed,
    reload: () => (failed ? void tryAgain(queryKey) : loadAgain(queryKey)),
    change: (edit) => changeData<T>(queryKey, edit),
  }
}
