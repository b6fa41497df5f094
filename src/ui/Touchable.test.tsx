import { render, screen } from '@testing-library/react-native'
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
