/*
 * Checks how two fields react when the session learns its country after they were drawn. Both
 * values stay fixed, as no parent takes up the changes, so exactly one call is expected for the
 * empty field.
 */
import { act, render } from '@testing-library/react-native'
import { setCallingData } from '@/core/user/session'
import { emptyPhone, type Phone } from './phone'
import { PhoneField } from './PhoneField'

/**
 * The session is shared, so one call reaches both fields; `act` lets their effects finish before
 * the checks.
 */
const findOut = (countryCode: string) => act(() => setCallingData({ callingCode: '', countryCode }))

test('a device that finds out late where it is puts its country to an empty number only', () => {
  const [empty, begun]: Phone[] = [emptyPhone(), { ...emptyPhone(), number: '98765' }]
  const onChange = jest.fn()
  const onChangeBegun = jest.fn()
  const onCountry = jest.fn()
  render(<PhoneField value={empty!} onChange={onChange} onCountry={onCountry} />)
  render(<PhoneField value={begun!} onChange={onChangeBegun} />)
  expect(empty!.country.code).toBe('IN')
  findOut('US')
  expect(onChange.mock.calls).toEqual([[{ country: expect.objectContaining({ code: 'US' }), number: '' }]])
  expect(onChangeBegun).not.toHaveBeenCalled()
  // Nobody has chosen it, so nobody is warned of it.
  expect(onCountry).not.toHaveBeenCalled()
  // Leaves the shared session without a country code.
  findOut('')
})
