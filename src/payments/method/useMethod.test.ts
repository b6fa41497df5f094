import { act, renderHook } from '@testing-library/react-native'
import { updateAddressApi } from '@/api/contactDetails'
import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import {
  createSetupIntentApi,
  getAllSubscriptionsApi,
  getInvoicesOfSubscriptionApi,
  payAnInvoiceApi,
  subscribeToPaymentViaStripeApi,
} from '@/api/payments'
import type { Cards } from '@/platform/cards'
import { newMethod } from './methodForm'
import { useMethod } from './useMethod'

jest.mock('@/api/contactDetails')
jest.mock('@/api/coursePurchase')
jest.mock('@/api/courses')
jest.mock('@/api/payments')

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(updateAddressApi).mockResolvedValue({})
  jest.mocked(createSetupIntentApi).mockResolvedValue({ clientSecret: 'secret' })
  jest.mocked(subscribeToPaymentViaStripeApi).mockReset().mockResolvedValue({ latestInvoice: 7 })
  jest.mocked(getCourseById).mockResolvedValue({ id: 1 })
})

function setup() {
  const cards = {
    createPaymentMethod: jest.fn().mockResolvedValue({ id: 'pm_1' }),
    saveCard: jest.fn(),
  }
  const page = {
    failed: jest.fn(),
    askMandate: jest.fn(),
    showDeposits: jest.fn(),
    dearer: jest.fn(),
    close: jest.fn(),
  }
  const productDetails = { id: 1, name: 'French', price: 5, currency: 'USD' }
  const { result } = renderHook(() => useMethod({ type: 1, productDetails }, page))
  const submit = () =>
    act(async () => {
      void result.current.submit(cards as unknown as Cards, { ...newMethod('2027-01-31'), townID: 3 })
      await jest.advanceTimersByTimeAsync(6000)
    })
  return { cards, page, result, submit }
}

test('a refused payment is tried again without another card, subscription or address, and nothing dearer is bought', async () => {
  jest.mocked(getAllSubscriptionsApi).mockResolvedValue({ body: [], length: 0 })
  jest
    .mocked(payAnInvoiceApi)
    .mockRejectedValueOnce({ status: 402, message: 'Refused' })
    .mockResolvedValue({})
  jest
    .mocked(calculateCourseFeeApi)
    .mockResolvedValueOnce({ total: 9, currency: 'USD' })
    .mockResolvedValue({ total: 5, currency: 'USD' })
  const { cards, page, result, submit } = setup()

  await submit()
  expect(page.dearer).toHaveBeenCalledWith({ total: 9, currency: 'USD' })
  expect(subscribeToPaymentViaStripeApi).not.toHaveBeenCalled()
  await submit()
  expect(page.failed).toHaveBeenLastCalledWith('Refused')
  expect(result.current.busy).toBe(false)
  await submit()
  expect(page.close).toHaveBeenCalledTimes(1)
  expect(cards.saveCard).toHaveBeenCalledTimes(1)
  expect(subscribeToPaymentViaStripeApi).toHaveBeenCalledTimes(1)
  expect(payAnInvoiceApi).toHaveBeenLastCalledWith(7, 'pm_1')
})

test('a course that a card pays for already gets no second subscription, though it may not show it yet', async () => {
  const own = { id: 4, status: 'active', plan: { productID: 1 } }
  jest.mocked(getAllSubscriptionsApi).mockResolvedValue({ body: [own], length: 1 })
  jest
    .mocked(getInvoicesOfSubscriptionApi)
    .mockResolvedValue({ body: [{ id: 7, status: 'paid' }], length: 1 })
  const { page, submit } = setup()
  await submit()
  expect(page.close).toHaveBeenCalled()
  expect(subscribeToPaymentViaStripeApi).not.toHaveBeenCalled()
})
