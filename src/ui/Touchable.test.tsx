import { fireEvent, render, screen } from '@testing-library/react-native'
import { Button } from './Button'
import { Tick } from './Tick'
import { SendingContext } from './typing'

test('nothing is ticked in a form that is being sent, though its buttons still work', () => {
  const form = (isSending: boolean) => (
    <SendingContext value={isSending}>
      <Tick label="Absent" checked={false} onPress={() => undefined} />
      <Button title="Show" onPress={() => undefined} />
    </SendingContext>
  )
  const off = () =>
    ['Absent', 'Show'].map((name) => !!screen.getByLabelText(name).props.accessibilityState.disabled)
  const page = render(form(true))
  expect(off()).toEqual([true, false])
  page.rerender(form(false))
  expect(off()).toEqual([false, false])
})

test('the second tap of a double tap presses nothing but what the first one pressed', () => {
  const pressed: string[] = []
  const page = ['Continue', 'Create'].map((title) => (
    <Button key={title} title={title} onPress={() => pressed.push(title)} />
  ))
  render(<>{page}</>)
  const tap = (title: string, timestamp: number, pageX = 100) => {
    pressed.length = 0
    fireEvent.press(screen.getByLabelText(title), { nativeEvent: { timestamp, pageX, pageY: 700 } })
    return pressed.length > 0
  }
  expect(tap('Continue', 1000)).toBe(true)
  expect(tap('Continue', 1100)).toBe(true)
  expect(tap('Create', 1350, 110)).toBe(false)
  expect(tap('Create', 1360, 160)).toBe(true)
  expect(tap('Continue', 2000, 160)).toBe(true)
})
