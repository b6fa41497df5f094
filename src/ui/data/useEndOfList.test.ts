/*
 * Sends made-up scroll events to the hook under fake timers, to check when a page that failed is
 * asked for again. Each case loads once at the end, fails, stays there for five seconds, then
 * leaves the end and returns.
 */
import { act, renderHook } from '@testing-library/react-native'
import { observables } from '@/core/hubs/observables'
import { networkFailed } from '@/core/services/failure'
import { useEndOfList } from './useEndOfList'

type View = ReturnType<typeof useEndOfList>
/**
 * The window is 100 of 1000, so with the default threshold of 0.5 the end begins at offset 850:
 * 900 and 890 are within it, 0 is not.
 */
const scrollTo = (view: View, y: number) =>
  view.onScroll({
    nativeEvent: {
      layoutMeasurement: { height: 100, width: 0 },
      contentSize: { height: 1000, width: 0 },
      contentOffset: { y, x: 0 },
    },
  } as Parameters<View['onScroll']>[0])

test.each([
  ['a refused page', { status: 403 }, true, 0],
  ['a page that got no answer', { message: networkFailed }, true, 1],
  ['a page without a network', { message: networkFailed }, false, 0],
])('%s is asked for when the user comes to the end again', (_, failed, reachable, later) => {
  jest.useFakeTimers()
  observables.triggerInternetReachableObservable(reachable)
  const more = jest.fn()
  const list = { rows: [], loadingMore: false, refreshing: false, more }
  const { result, rerender } = renderHook(
    (state: { failed: typeof failed | undefined }) => useEndOfList({ ...list, ...state }),
    { initialProps: { failed: undefined as typeof failed | undefined } },
  )
  act(() => scrollTo(result.current, 900))
  expect(more).toHaveBeenCalledTimes(1)
  rerender({ failed })
  act(() => scrollTo(result.current, 890))
  expect(more).toHaveBeenCalledTimes(1)
  // Without a status the failure starts the interval, which clears `wasAtEnd` and asks once in
  // this time, unless the network is unreachable.
  act(() => jest.advanceTimersByTime(5000))
  expect(more).toHaveBeenCalledTimes(1 + later)
  act(() => scrollTo(result.current, 0))
  act(() => scrollTo(result.current, 900))
  expect(more).toHaveBeenCalledTimes(2 + later)
})
