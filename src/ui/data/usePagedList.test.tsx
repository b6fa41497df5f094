import { act, renderHook } from '@testing-library/react-native'
import { pair } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { setAuth, setWebsocketConnected } from '@/core/user/session'
import type { Id } from '@/records/common'
import { refreshList } from './lists'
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
      usePagedList<Row>({
        key: ['rows', text],
        load: () => load(text),
        size: 10,
        settle: 800,
        when: text !== '',
      }),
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
  renderHook(() => usePagedList<Row>({ key: ['rows'], load, size: 10 }))
  for (let i = 0; i < 40; i++) observables.triggerSocketReconnectionObservable()
  await settle()
  expect(load).toHaveBeenCalledTimes(2)
})

test.each([
  ['with the channel', true, 1],
  ['without the channel', false, 2],
])('5 seconds after the network is back %s', async (_, connected, loads) => {
  const load = jest.fn(async () => [{ id: 1 }])
  renderHook(() => usePagedList<Row>({ key: ['rows'], load, size: 10 }))
  await settle()
  act(() => {
    setWebsocketConnected(connected)
    observables.triggerInternetReachableObservable(false)
    observables.triggerInternetReachableObservable(true)
  })
  await settle(5000)
  expect(load).toHaveBeenCalledTimes(loads)
})

test('a search that fails never shows what another text has found, also when the field was empty between', async () => {
  const load = async (text: string) => {
    if (text === 'b') throw { status: 403 }
    return [{ id: text }]
  }
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) =>
      usePagedList<Row>({ key: ['found', text], load: () => load(text), size: 10, when: text !== '' }),
    { initialProps: { text: 'a' } },
  )
  for (const text of ['', 'b']) {
    await settle()
    rerender({ text })
  }
  await settle()
  expect(result.current).toMatchObject({ rows: [], failed: { status: 403 } })
})

const numbers = (from: number, to: number): Row[] =>
  Array.from({ length: to - from + 1 }, (_, i) => ({ id: from + i }))

test.each<[string, () => Promise<Row[]>, number[]]>([
  ['what has gone meanwhile goes', async () => numbers(1, 2), [1, 2]],
  ['without a network they stay', () => Promise.reject({ message: 'Network request failed' }), [1, 2, 3]],
  ['whoever is refused sees them no longer', () => Promise.reject({ status: 403 }), []],
])('whoever comes back sees the former rows at once; %s', async (what, next, after) => {
  let answer = async () => numbers(1, 3)
  const open = () =>
    renderHook(() => usePagedList<Row>({ key: ['back', what], load: () => answer(), size: 10 }))
  const first = open()
  await settle()
  first.unmount()
  answer = next
  const { result } = open()
  const ids = () => result.current.rows.map(({ id }) => id)
  expect([ids(), result.current.refreshing]).toEqual([[1, 2, 3], false])
  await settle()
  expect(ids()).toEqual(after)
})

test('nobody sees the rows of another session, or of an hour ago', async () => {
  const open = () =>
    renderHook(() => usePagedList<Row>({ key: ['mine'], load: async () => [{ id: 1 }], size: 10 }))
  for (const leave of [() => setAuth({ id: 7 }), () => jest.advanceTimersByTime(3_600_000)]) {
    const { result, unmount } = open()
    expect(result.current.rows).toEqual([])
    await settle()
    unmount()
    act(leave)
  }
  expect(open().result.current.rows).toEqual([])
  await settle()
})

test('a list is brought up to date from anywhere by the beginning of its key', async () => {
  const load = jest.fn(async () => [{ id: 1 }])
  renderHook(() => usePagedList<Row>({ key: ['coupons', 5, ''], load, size: 10 }))
  await settle()
  refreshList('coupon')
  refreshList('coupons', 6)
  await settle()
  expect(load).toHaveBeenCalledTimes(1)
  refreshList('coupons', '5')
  await settle()
  expect(load).toHaveBeenCalledTimes(2)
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

test.each<[string, 'top' | 'end', string | undefined, number, Id[], number]>([
  ['a whole list takes a new row', 'end', undefined, 2, [1, 2, 9], 3],
  ['at the end of what is loaded, though pages follow', 'end', undefined, 25, [1, 2, 9], 26],
  ['a row may be new or stand further down', 'top', undefined, 25, [9, 1, 2], 26],
  ['whether it fits a search is for the service to say', 'top', 'a', 25, [1, 2], 26],
])('%s', async (_, unknown, search, length, shown, count) => {
  const hub = pair<Row>()('getRows', 'triggerRows')
  let total = length
  const load = jest.fn(async () => ({ body: [{ id: 1 }, { id: 2 }], length: total }))
  const { result } = renderHook(() => {
    const list = usePagedList<Row>({ key: ['rows'], search, load, size: 2 })
    useMerge(list, hub.getRows, { record: (row) => row, unknown })
    return list
  })
  await settle()
  total++
  act(() => hub.triggerRows({ id: 9 }))
  await settle(50)
  expect(result.current.rows.map(({ id }) => id)).toEqual(shown)
  expect(result.current.count).toBe(length > 2 ? length : count)
  await settle(1000)
  expect(result.current.count).toBe(count)
})

test("the app's own change and its frame make one row, and another owner's change none", async () => {
  const hub = pair<{ owner: Id; row: Row; delete?: boolean }>()('getRows', 'triggerRows')
  const options: PagedOptions<Row> = { key: ['rows'], load: async () => [{ id: 1 }], size: 10 }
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
