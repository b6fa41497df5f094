import { useEffect, useEffectEvent, useRef, type RefObject } from 'react'
import type { FlatList } from 'react-native'
import { openingScroll } from './unread'

type Failed = { index: number; averageItemLength: number }

/** Once the chat has loaded, goes up to where its unread messages begin. */
export function useOpeningScroll<T>(view: RefObject<FlatList<T> | null>, unread: number, loaded: boolean) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const goTo = (index: number, after: number) => {
    timer.current = setTimeout(() => {
      // Messages may have been deleted meanwhile.
      const last = (view.current?.props.data?.length ?? 0) - 1
      if (last >= 0) view.current?.scrollToIndex({ index: Math.min(index, last), animated: true })
    }, after)
  }
  const start = useEffectEvent(() => {
    const { index, after } = openingScroll(unread)
    if (unread > 0) goTo(index, after)
  })
  useEffect(() => {
    if (loaded) start()
    return () => clearTimeout(timer.current)
  }, [loaded])

  /** Rows so far up are only drawn when the list comes near them. */
  return function onScrollToIndexFailed({ index, averageItemLength }: Failed) {
    view.current?.scrollToOffset({ offset: index * averageItemLength, animated: true })
    goTo(index, 500)
  }
}
