import { act, render, screen } from '@testing-library/react-native'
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

function setup(fee: string, stored?: OtherRegions) {
  const told = jest.fn()
  const piece = (now: string) => (
    <PriceInOtherRegion
      fee={now}
      selectedCurrency="INR"
      availableCurrencies={stored}
      convertedCurrencies={told}
    />
  )
  const { rerender, unmount } = render(piece(fee))
  return { told, type: (now: string) => rerender(piece(now)), unmount }
}
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

test('stored amounts stay until the fee changes; typing is converted once', async () => {
  const stored = { USD: { amount: 5 } }
  const { told, type, unmount } = setup('500', stored)
  await wait(1000)
  expect(mockConvert).not.toHaveBeenCalled()
  expect(told).toHaveBeenLastCalledWith(stored)

  for (const typed of ['7', '75', '750']) {
    type(typed)
    await wait(300)
  }
  expect(told).toHaveBeenLastCalledWith({})
  await wait(800)
  // The reply to what the pause has started.
  await wait(0)
  expect(mockConvert.mock.calls).toEqual([[{ amount: 750, currency: 'INR' }]])
  expect(told).toHaveBeenLastCalledWith({ USD: { amount: 9 } })
  unmount()
  expect(told).toHaveBeenLastCalledWith({})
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
