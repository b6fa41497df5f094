/*
 * Renders a form whose main button turns busy and back, and checks that its field locks and
 * unlocks with it.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Button } from './Button'
import { FormField } from './FormField'
import { Screen } from './Screen'

// Stands in for the navigator that these hooks would otherwise need around the page.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ setOptions: () => undefined }),
  useIsFocused: () => true,
}))

test('nothing is typed into a form that is being sent', () => {
  const form = (busy: boolean) => (
    <Screen scroll footer={<Button title="Save" busy={busy} onPress={() => undefined} />}>
      <FormField label="Name" value="" onChange={() => undefined} />
    </Screen>
  )
  // A function, because the field has to be looked up afresh after each render.
  const canType = () => screen.getByLabelText('Name').props.editable
  const page = render(form(false))
  expect(canType()).toBe(true)
  act(() => page.rerender(form(true)))
  expect(canType()).toBe(false)
  // A refusal leads back to it.
  act(() => page.rerender(form(false)))
  expect(canType()).toBe(true)
})
