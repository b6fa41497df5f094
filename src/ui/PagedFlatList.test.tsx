import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { networkFailed } from '@/core/services/failure'
import type { PagedListView } from './data/usePagedList'
import { PagedFlatList } from './PagedFlatList'

interface Row {
  id: number
}
const refresh = jest.fn()
const list: PagedListView<Row> = {
  rows: [],
  count: 0,
  generation: 0,
  loaded: false,
  refreshing: false,
  loadingMore: false,
  failed: undefined,
  fromDevice: false,
  refresh,
  reload: jest.fn(),
  more: jest.fn(),
  all: jest.fn(),
  change: jest.fn(),
  recount: jest.fn(),
  holds: () => false,
  idOf: (row) => row.id,
  current: true,
}
const draw = (state: Partial<PagedListView<Row>>) =>
  render(
    <PagedFlatList
      list={{ ...list, ...state }}
      empty="No students"
      row={({ id }) => <Text>{`Student ${id}`}</Text>}
    />,
  )
const rows = [{ id: 1 }]
const offline = { message: networkFailed }

test.each<
  [state: string, list: Partial<PagedListView<Row>>, shown: (string | RegExp)[], hidden: (string | RegExp)[]]
>([
  ['the first load', { refreshing: true }, [], ['No students', 'Try again']],
  ['rows', { loaded: true, rows }, ['Student 1'], ['No students', /No Internet/]],
  ['no rows', { loaded: true }, ['No students'], ['Try again']],
  ['no rows, loading anew', { loaded: true, refreshing: true }, [], ['No students']],
  ['a failed first load', { failed: { status: 403 } }, ['Try again'], ['No students', /No Internet/]],
  ['no connection', { failed: offline }, ['Try again', /No Internet/], ['No students']],
  [
    'no connection, with the copy',
    { failed: offline, fromDevice: true, rows },
    ['Student 1', /No Internet/],
    [],
  ],
])('%s', (_, state, shown, hidden) => {
  draw(state)
  for (const text of shown) screen.getByText(text)
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull()
})

test('a failed first load can be tried again', () => {
  draw({ failed: { status: 403 } })
  fireEvent.press(screen.getByText('Try again'))
  expect(refresh).toHaveBeenCalledTimes(1)
})
