import { fireEvent, render, screen } from '@testing-library/react-native'
import { FormField } from './FormField'

test.each([
  ['phone', '+\u0669\u0668 12', '+98 12'],
  ['digits', '\u06f1\u06f2\u06f3', '123'],
  ['digits', '\u0967\u09e8\u0be9', '123'],
  ['decimal', '\u0663\u066b\u0665', '3.5'],
  ['decimal', '3,5', '3.5'],
  ['text', '\u0967, \u0968', '\u0967, \u0968'],
] as const)('what the keyboard for %s writes in another language: %s', (keyboard, typed, read) => {
  const onChange = jest.fn()
  render(<FormField label="Amount" value="" keyboard={keyboard} onChange={onChange} />)
  fireEvent.changeText(screen.getByLabelText('Amount'), typed)
  expect(onChange).toHaveBeenCalledWith(read)
})
