import { act, render } from '@testing-library/react-native'
import { DatePicker } from './index'

jest.mock('@/platform/os', () => ({ os: 'android' }))
/**
 * The prefix "mock" lets Jest's hoisted factory refer to it.
 */
const mockDrawn: Record<string, unknown>[] = []
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default(props: Record<string, unknown>) {
    mockDrawn.push(props)
    return null
  },
}))

// The package gives an open dialog its first value again whenever one of these is another one.
const watched = ['value', 'onValueChange', 'onDismiss'] as const

test('a page that is drawn anew leaves the day that is being chosen in an open dialog', () => {
  const heard: string[] = []
  const drawn = (name: string, value: Date) => (
    <DatePicker
      mode="date"
      value={value}
      onChange={(date) => heard.push(`${name} ${date?.getDate()}`)}
      onDismiss={() => heard.push(name)}
    />
  )
  const page = render(drawn('first', new Date(2026, 2, 5)))
  page.rerender(drawn('second', new Date(2026, 2, 6)))
  const [first, second] = mockDrawn.slice(-2)
  // `toBe` compares identity, so even an equal but new Date would fail here.
  for (const name of watched) expect(second![name]).toBe(first![name])
  act(() => (second!.onValueChange as (event: object, date: Date) => void)({}, new Date(2026, 2, 9)))
  act(() => (second!.onDismiss as () => void)())
  expect(heard).toEqual(['second 9', 'second'])
})
