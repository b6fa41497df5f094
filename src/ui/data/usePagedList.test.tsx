import { act, renderHook } from '@testing-library/react-native'
import { pair } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { setWebsocketConnected } from '@/core/user/session'
import type { Id } from '@/records/common'
import { merged, useMerge, type MergeRule } from './useMerge'
import { usePagedList, type PagedOptions } from './usePagedList'

interface Row {
  id: Id
  status?: string
  mine?: boolean
}
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))
beforeEach(() => jest.useFakeTimers())

test('a search is asked for once it has settled, and nothing while there is nothing to ask', async () => {
  const load = jest.fn(async (text: string) => [{ id: text }])
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) =>
      usePagedList<Row>({ key: [text], load: () => load(text), size: 10, settle: 800, when: text !== '' }),
    { initialProps: { text: '' } },
  )
  expect(result.current.refreshing).toBe(false)
  for (const text of ['a', 'al', 'alg']) {
    rerender({ text })
    await settle(100)
  }
  await settle(800)
  expect(load.mock.calls).toEqual([['a'], ['alg']])
  rerender({ text: '' })
  observables.triggerSocketReconnectionObservable()
  await settle(5000)
  expect([load.mock.calls.length, result.current.refreshing]).toEqual([2, false])
})

test('when the channel is back the list is loaded anew, once after the load under way', async () => {
  const load = jest.fn(async () => [{ id: 1 }])
  renderHook(() => usePagedList<Row>({ key: [], load, size: 10 }))
  for (let i = 0; i < 40; i++) observables.triggerSocketReconnectionObservable()
  await settle()
  expect(load).toHaveBeenCalledTimes(2)
})

test.each([
  ['with the channel', true, 1],
  ['without the channel', false, 2],
])('5 seconds after the network is back %s', async (_, connected, loads) => {
  const load = jest.fn(async () => [{ id: 1 }])
  renderHook(() => usePagedList<Row>({ key: [], load, size: 10 }))
  await settle()
  act(() => {
    setWebsocketConnected(connected)
    observables.triggerInternetReachableObservable(false)
    observables.triggerInternetReachableObservable(true)
  })
  await settle(5000)
  expect(load).toHaveBeenCalledTimes(loads)
})

test.each<[string, Row, boolean, Pick<MergeRule<Row, never>, 'unknown' | 'known'>, Row[]]>([
  ['an unknown row goes to the top', { id: 3 }, false, {}, [{ id: 3 }, { id: 1 }, { id: 2 }]],
  ['or to the end', { id: 3 }, false, { unknown: 'end' }, [{ id: 1 }, { id: 2 }, { id: 3 }]],
  ['or where the rule says', { id: 3 }, false, { unknown: () => 'ignore' }, [{ id: 1 }, { id: 2 }]],
  [
    'a known row keeps its place',
    { id: '2', status: 'new' },
    false,
    {},
    [{ id: 1 }, { id: '2', status: 'new' }],
  ],
  [
    'and fields that the event leaves out',
    { id: 1, status: 'new' },
    false,
    { known: (old, next) => ({ mine: true, ...old, ...next }) },
    [{ id: 1, status: 'new', mine: true }, { id: 2 }],
  ],
  ['a status can remove it', { id: 1 }, false, { known: () => null }, [{ id: 2 }]],
  ['a deleted row goes', { id: '1' }, true, {}, [{ id: 2 }]],
  ['also when it was never held', { id: 3 }, true, {}, [{ id: 1 }, { id: 2 }]],
])('%s', (_, record, gone, rule, rows) => {
  expect(merged<Row>([{ id: 1 }, { id: 2 }], record, gone, ({ id }) => id, rule)).toEqual(rows)
})

test("the app's own change and its frame make one row, and another owner's change none", async () => {
  const hub = pair<{ owner: Id; row: Row; delete?: boolean }>()('getRows', 'triggerRows')
  const options: PagedOptions<Row> = { key: [], load: async () => [{ id: 1 }], size: 10 }
  const { result } = renderHook(() => {
    const list = usePagedList(options)
    useMerge(list, hub.getRows, { mine: ({ owner }) => owner === 5, record: ({ row }) => row })
    return list
  })
  await settle()
  act(() => {
    hub.triggerRows({ owner: 5, row: { id: 2 } })
    hub.triggerRows({ owner: 5, row: { id: '2' } })
    hub.triggerRows({ owner: 6, row: { id: 3 } })
    hub.triggerRows({ owner: 5, row: { id: 1 }, delete: true })
  })
  // What follows closely on each other is drawn together.
  await settle(50)
  expect([result.current.rows, result.current.count]).toEqual([[{ id: '2' }], 1])
})
