import { useCallback, useEffect, useRef } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { isReachable } from '@/core/services/connection'
import { retryDelay } from '@/core/services/failure'
import type { PagedListView } from './usePagedList'

/**
 * Asks for the next page while the rows end near the window, also when they don't fill it and nothing scrolls.
 * The list's own event comes once for each height, and in browsers only when the page is idle.
 */
export function useEndOfList<T>(
  list: Pick<PagedListView<T>, 'rows' | 'loadingMore' | 'refreshing' | 'failed' | 'more'>,
  threshold = 0.5,
  isHorizontal = false,
) {
  const { rows, loadingMore, refreshing, failed, more } = list
  const length = isHorizontal ? 'width' : 'height'
  const seen = useRef({ window: 0, content: 0, offset: 0 })
  const wasAtEnd = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const look = () => {
    const { window, content, offset } = seen.current
    const isAtEnd = window > 0 && content - offset - window <= window * threshold
    // What has failed is asked for when the user comes to the end again.
    if (isAtEnd && (!failed || !wasAtEnd.current)) more()
    wasAtEnd.current = isAtEnd
  }
  const newest = useRef(look)
  useEffect(() => {
    newest.current = look
  })
  // The sizes of rows that were just drawn are told a moment later.
  const lookSoon = useCallback(() => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => newest.current(), 100)
  }, [])
  useEffect(() => {
    lookSoon()
    return () => clearTimeout(timer.current)
  }, [rows, loadingMore, refreshing, lookSoon])
  // A single request may get lost while the connection stands: then nothing else tells that it is back.
  const isLost = !!failed && !failed.status
  useEffect(() => {
    if (!isLost) return
    const again = setInterval(() => {
      if (isReachable() === false) return
      wasAtEnd.current = false
      newest.current()
    }, retryDelay)
    return () => clearInterval(again)
  }, [isLost])
  const see = (sizes: Partial<typeof seen.current>) => {
    Object.assign(seen.current, sizes)
    lookSoon()
  }
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => see({ window: nativeEvent.layout[length] }),
    onContentSizeChange: (width: number, height: number) => see({ content: isHorizontal ? width : height }),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      seen.current = {
        window: nativeEvent.layoutMeasurement[length],
        content: nativeEvent.contentSize[length],
        offset: isHorizontal ? nativeEvent.contentOffset.x : nativeEvent.contentOffset.y,
      }
      look()
    },
    scrollEventThrottle: 100,
  }
}
