/*
 * Leads the hook through a series of list states, the first by `renderHook` and the others by
 * `rerender`, and counts how often the page was closed.
 */
import { renderHook } from '@testing-library/react-native'
import * as moves from '@/ui/navigation/useMoves'
import { useCloseWhenEmptied } from './useCloseWhenEmptied'

const close = jest.fn()
const ways = { close } as unknown as moves.Moves
jest.spyOn(moves, 'useMoves').mockReturnValue(ways)
/**
 * `state(0, 1)` after `state(1, 1)` is a row lost within one generation; `state(0, 2)` is a new
 * load that came back empty.
 */
const state = (rows: number, generation: number, refreshing = false) => ({
  rows: Array.from({ length: rows }),
  generation,
  refreshing,
})

test.each([
  ['its last row is unpinned', [state(0, 0, true), state(1, 1), state(0, 1)], 1],
  ['something else happens during the first load', [state(0, 0, true), state(0, 0, true)], 0],
  ['there was never anything', [state(0, 0, true), state(0, 1)], 0],
  ['a refresh finds nothing', [state(1, 1), state(1, 1, true), state(0, 2)], 0],
  ['its last row goes during a refresh', [state(1, 1), state(0, 1, true), state(0, 2)], 0],
])('when %s', (_, states, closed) => {
  // All cases share this mock, so earlier calls must go.
  close.mockClear()
  const { rerender } = renderHook((now: (typeof states)[number]) => useCloseWhenEmptied(now), {
    initialProps: states[0]!,
  })
  states.slice(1).forEach((now) => rerender(now))
  expect(close).toHaveBeenCalledTimes(closed)
})
