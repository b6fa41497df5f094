import { act, renderHook } from '@testing-library/react-native'
import { updateAddressApi } from '@/api/contactDetails'
import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import {
  createSetupIntentApi,
  getAllSubscriptionsApi,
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

test('a refused payment is tried again without another card, subscription or address, and nothing dearer is bought', async () => {
  jest.useFakeTimers()
  jest.mocked(updateAddressApi).mockResolvedValue({})
  jest.mocked(createSetupIntentApi).mockResolvedValue({ clientSecret: 'secret' })
  jest.mocked(getAllSubscriptionsApi).mockResolvedValue({ body: [], length: 0 })
  jest.mocked(subscribeToPaymentViaStripeApi).mockResolvedValue({ latestInvoice: 7 })
  jest
    .mocked(payAnInvoiceApi)
    .mockRejectedValueOnce({ status: 402, message: 'Refused' })
    .mockResolvedValue({})
  jest.mocked(getCourseById).mockResolvedValue({ id: 1 })
  jest
    .mocked(calculateCourseFeeApi)
    .mockResolvedValueOnce({ total: 9, currency: 'USD' })
    .mockResolvedValue({ total: 5, currency: 'USD' })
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
