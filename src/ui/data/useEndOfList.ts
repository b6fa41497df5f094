import { useCallback, useEffect, useRef } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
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
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const look = () => {
    const { window, content, offset } = seen.current
    if (window && !failed && content - offset - window <= window * threshold) more()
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
