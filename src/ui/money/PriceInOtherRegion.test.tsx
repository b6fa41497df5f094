import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { queryClient } from '@/core/kept/cache'
import type { OtherRegions } from '@/records/fee'
import { isAmount } from './AmountsSheet'
import { pricesSettled, useConversionDue } from './conversions'
import { PriceInOtherRegion } from './PriceInOtherRegion'

const mockConvert = jest.fn()
jest.mock('@/api/payments', () => ({
  getAmountInOtherCurrenciesApi: (price: object) => mockConvert(price),
}))

beforeEach(() => {
  jest.useFakeTimers()
  mockConvert.mockReset().mockResolvedValue({ USD: { amount: 9 } })
  queryClient.clear()
})
afterEach(() => jest.useRealTimers())

/** A form with an amount; `fill` types into it, or takes over what a colleague has stored. */
function setup(fee: string, stored?: OtherRegions) {
  const told = jest.fn()
  let form: { fee: string; prices?: OtherRegions } = { fee, prices: stored }
  const piece = () => (
    <PriceInOtherRegion
      fee={form.fee}
      selectedCurrency="INR"
      availableCurrencies={form.prices}
      convertedCurrencies={(prices) => {
        told(prices)
        fill({ prices })
      }}
    />
  )
  const { rerender, unmount } = render(piece())
  const fill = (patch: Partial<typeof form>) => {
    form = { ...form, ...patch }
    rerender(piece())
  }
  return { told, fill, unmount, prices: () => form.prices }
}
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

test('stored amounts stay until the fee changes; typing is converted once', async () => {
  const stored = { USD: { amount: 5 } }
  const { told, fill, prices, unmount } = setup('500', stored)
  await wait(1000)
  expect(mockConvert).not.toHaveBeenCalled()
  expect(prices()).toEqual(stored)

  for (const fee of ['7', '75', '750']) {
    fill({ fee })
    await wait(300)
  }
  expect(prices()).toEqual({})
  await wait(800)
  // The reply to what the pause has started.
  await wait(0)
  expect(mockConvert.mock.calls).toEqual([[{ amount: 750, currency: 'INR' }]])
  expect(prices()).toEqual({ USD: { amount: 9 } })
  unmount()
  expect(told).toHaveBeenLastCalledWith({})
})

test.each([
  ['emptied', false, { prices: {} }, 9],
  ['filled with a colleague’s prices', false, { prices: { USD: { amount: 7 } } }, 7],
  ['filled with a colleague’s fee and prices', false, { fee: '600', prices: { USD: { amount: 7 } } }, 7],
  ['filled after a price was typed', true, { fee: '600', prices: { USD: { amount: 7 } } }, 33],
  ['given another fee after a price was typed', true, { fee: '600' }, 9],
])('what is shown is what a form holds that was %s', async (_, isTyped, patch, amount) => {
  const { fill, prices } = setup('500', { USD: { amount: 5 } })
  const open = () => fireEvent.press(screen.getByText('View price in other currencies'))
  if (isTyped) {
    open()
    fireEvent.changeText(screen.getByDisplayValue('5'), '33')
    fireEvent.press(screen.getByText('Continue'))
  }
  fill(patch)
  await wait(800)
  await wait(0)
  expect(prices()).toEqual({ USD: { amount } })
  open()
  expect(screen.getByDisplayValue(String(amount))).toBeTruthy()
})

test('a save waits for the list of currencies, then for the prices that it brings', async () => {
  const Form = ({ isKnown }: { isKnown: boolean }) => {
    useConversionDue(!isKnown)
    return (
      isKnown && <PriceInOtherRegion fee="500" selectedCurrency="INR" convertedCurrencies={() => undefined} />
    )
  }
  let answer!: (amounts: OtherRegions) => void
  mockConvert.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const { rerender } = render(<Form isKnown={false} />)
  const saved = jest.fn()
  void pricesSettled().then(saved)
  await wait(100)
  rerender(<Form isKnown />)
  await wait(100)
  expect(saved).not.toHaveBeenCalled()
  answer({ USD: { amount: 6 } })
  await wait(100)
  expect(saved).toHaveBeenCalled()
})

test.each(['', '0', '012', '1.5'])('a fee of %j has nothing to convert', async (fee) => {
  setup(fee)
  await wait(1000)
  expect(mockConvert).not.toHaveBeenCalled()
  expect(screen.toJSON()).toBeNull()
})

test.each([
  ['7.5', true, true],
  ['0', true, false],
  ['0', false, true],
  ['', false, false],
  ['-1', false, false],
  ['1,5', false, false],
  // Typed as "1,500".
  ['1.500', true, false],
])('%j, above 0: %s', (typed, above0, fits) => expect(isAmount(typed, above0)).toBe(fits))
