/*
 * Checks two guards on presses: what a form holds still while it is being saved, and which of
 * several quick taps count. The first test draws a form busy and then idle; the second sends
 * presses with chosen times and places to two buttons.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Button } from './Button'
import { FormArea } from './FormArea'
import { FormField } from './FormField'
import { PlayButton } from './media/PlayButton'
import { Modal } from './Modal'
import { Tick } from './Tick'

// Each row gives the title, whether the form has a text field, and the labels expected to rest
// while it is busy. Without a field only the tick is held, as it alone has a `checked` state.
test.each([
  [
    'nothing of a form changes while it is sent, wherever its button stands',
    true,
    ['Add More', 'Taxed', 'Fee'],
  ],
  ['on a page without fields only choices rest', false, ['Taxed']],
])('%s', (_, hasField, held) => {
  const page = (busy: boolean) => (
    <FormArea>
      {hasField && <FormField label="Fee" value="" onChange={() => undefined} />}
      <Tick label="Taxed" checked={false} onPress={() => undefined} />
      <Button small kind="outline" title="Add More" onPress={() => undefined} />
      <Button title="Save" busy={busy} onPress={() => undefined} />
      <PlayButton media={{ loading: false, paused: false }} onPress={() => undefined} />
      <Modal>
        <Button title="Cancel the upload" onPress={() => undefined} />
      </Modal>
    </FormArea>
  )
  const rests = () =>
    ['Add More', 'Taxed', 'Fee', 'Pause', 'Cancel the upload'].filter((name) => {
      // A label that isn't on the page, such as Fee without a field, yields no props and so
      // doesn't count as resting.
      const { accessibilityState, editable } = screen.queryByLabelText(name)?.props ?? {}
      return accessibilityState?.disabled || editable === false
    })
  render(page(true))
  expect(rests()).toEqual(held)
  screen.rerender(page(false))
  expect(rests()).toEqual([])
})

test('the second tap of a double tap presses nothing but what the first one pressed', () => {
  const pressed: string[] = []
  const page = ['Continue', 'Create'].map((title) => (
    <Button key={title} title={title} onPress={() => pressed.push(title)} />
  ))
  render(<>{page}</>)
  const tap = (title: string, timestamp: number, pageX = 100) => {
    // Emptied in place, because the buttons' handlers hold this very array.
    pressed.length = 0
    fireEvent.press(screen.getByLabelText(title), { nativeEvent: { timestamp, pageX, pageY: 700 } })
    return pressed.length > 0
  }
  expect(tap('Continue', 1000)).toBe(true)
  expect(tap('Continue', 1100)).toBe(true)
  // 250 ms later and 10 points aside, but on another button: dropped as half of a double tap. At
  // 160 the next press counts, though it comes only 10 ms later.
  expect(tap('Create', 1350, 110)).toBe(false)
  expect(tap('Create', 1360, 160)).toBe(true)
  expect(tap('Continue', 2000, 160)).toBe(true)
})
