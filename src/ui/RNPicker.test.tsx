/*
 * Drives the picker the way a user and a caller do: it presses the field and the rows, changes
 * props through `screen.rerender`, and reads the outcome from accessibility labels and from the
 * calls of `onValueChange`. That mock is shared by the tests and cleared before each one, so call
 * counts start at zero.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { FlatList } from 'react-native'
import { observables } from '@/core/hubs/observables'
import { RNPicker, RNPickerItem } from './RNPicker'

type Option = [label: string, value: unknown]
const onValueChange = jest.fn()
beforeEach(() => onValueChange.mockClear())

const picker = (options: Option[], props: { value?: unknown; enabled?: boolean; loading?: boolean } = {}) => (
  <RNPicker title="Unit" onValueChange={onValueChange} {...props}>
    {options.map(([label, value], at) => (
      <RNPickerItem key={at} label={label} value={value} />
    ))}
  </RNPicker>
)
const field = () => screen.getByRole('combobox')
/**
 * The field reads "Unit, Hour"; without the heading, "Hour" is left to compare.
 */
const shown = () => String(field().props.accessibilityLabel).replace('Unit, ', '')
const open = () => fireEvent.press(field())

const hours: Option[] = [
  ['Minute', 0],
  ['Hour', 1],
]

// The picker compares with `===` and searches from the end: value 1 matches both "Hour" and "Sixty
// minutes", and the later one wins, while the text '1' matches neither.
test.each<[what: string, options: Option[], value: unknown, label: string]>([
  ['an option', hours, 1, 'Hour'],
  ['the value 0', hours, 0, 'Minute'],
  ['no option', hours, 5, 'Select'],
  ['the same digits as text', hours, '1', 'Select'],
  ['two options: the later one', [...hours, ['Sixty minutes', 1]], 1, 'Sixty minutes'],
])('a value that matches %s', (_, options, value, label) => {
  render(picker(options, { value }))
  expect(shown()).toBe(label)
})

test('follows its options and its value, also when the value came first', () => {
  render(picker([], { value: 7 }))
  expect(shown()).toBe('Select')
  screen.rerender(picker([['Batch A', 7]], { value: 7 }))
  expect(shown()).toBe('Batch A')
  screen.rerender(picker([['Batch B', 7]], { value: 7 }))
  expect(shown()).toBe('Batch B')
  screen.rerender(picker([['Batch C', 8]], { value: 8 }))
  expect(shown()).toBe('Batch C')
  open()
  fireEvent.press(screen.getByRole('radio'))
  // One call in all: the three rerenders before the press reported nothing.
  expect(onValueChange.mock.calls).toEqual([[8, 0]])
})

test('keeps its own choice only while it has no value', () => {
  render(picker(hours))
  open()
  fireEvent.press(screen.getByText('Hour'))
  expect(shown()).toBe('Hour')
  expect(onValueChange).toHaveBeenCalledWith(1, 1)
  // From here on the value given by the caller decides, and the earlier choice of "Hour" no longer
  // shows.
  screen.rerender(picker(hours, { value: 0 }))
  expect(shown()).toBe('Minute')
})

test('a caller that holds on to its value gets it back, after one report', () => {
  render(picker(hours, { value: 0 }))
  open()
  fireEvent.press(screen.getByText('Hour'))
  expect(onValueChange).toHaveBeenCalledTimes(1)
  expect(shown()).toBe('Minute')
})

test('a forced close picks nothing; a locked or loading field opens nothing', () => {
  render(picker(hours))
  open()
  act(() => observables.triggerForceCloseModalObservable(true))
  expect(screen.queryByText('Hour')).toBeNull()
  expect(onValueChange).not.toHaveBeenCalled()
  for (const props of [{ enabled: false }, { loading: true }]) {
    screen.rerender(picker(hours, props))
    open()
    expect(screen.queryByText('Hour')).toBeNull()
  }
})

test('opens at the chosen option once, and then stays where the user scrolls', () => {
  jest.useFakeTimers()
  // Replaced by an empty function, so the test counts the jumps without needing measured rows.
  const scrollToIndex = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockImplementation()
  const many = Array.from({ length: 40 }, (_, at): Option => [`Batch ${at}`, at])
  render(picker(many, { value: 30 }))
  open()
  act(() => jest.advanceTimersByTime(1000))
  // Builds a new options array with equal contents; a list that jumped on each render would add a
  // second call.
  screen.rerender(picker(many, { value: 30 }))
  act(() => jest.advanceTimersByTime(1000))
  expect(scrollToIndex.mock.calls).toEqual([[expect.objectContaining({ index: 30 })]])
  jest.useRealTimers()
})
