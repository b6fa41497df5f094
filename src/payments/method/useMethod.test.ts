/*
 * Submits a card form twice through `useMethod`, with a first attempt that fails, and checks what
 * the second one reuses. In the first test the payment fails after the card was saved, so the card
 * must be kept; in the second the saving itself fails, so a new secret is needed.
 */
import { act, renderHook } from '@testing-library/react-native'
import { updateAddressApi } from '@/api/contactDetails'
import { createSetupIntentApi } from '@/api/payments'
import type { Cards } from '@/platform/cards'
import { newMethod } from './methodForm'
import { useMethod } from './useMethod'

jest.mock('@/api/contactDetails')
jest.mock('@/api/payments')

test('a refused payment is tried again with the card that was saved for it', async () => {
  jest.mocked(updateAddressApi).mockResolvedValue({})
  jest.mocked(createSetupIntentApi).mockResolvedValue({ clientSecret: 'secret' })
  const cards = { createPaymentMethod: jest.fn().mockResolvedValue({ id: 'pm_1' }), saveCard: jest.fn() }
  const page = { failed: jest.fn(), askMandate: jest.fn(), showDeposits: jest.fn(), close: jest.fn() }
  // Fails once and then succeeds, so the two presses differ only in the outcome of the payment.
  const pay = jest
    .fn()
    .mockRejectedValueOnce({ status: 402, message: 'Refused' })
    .mockResolvedValue(undefined)
  const productDetails = { id: 1, name: 'French', price: 5, currency: 'USD' }
  const { result } = renderHook(() => useMethod({ type: 1, productDetails }, pay, page))
  const values = { ...newMethod('2027-01-31'), townID: 3 }
  const submit = () => act(() => result.current.submit(cards as unknown as Cards, values))

  await submit()
  expect(page.failed).toHaveBeenLastCalledWith('Refused')
  // After a refusal the page is neither covered nor closed, and the payer can press again.
  expect([result.current.covers, page.close.mock.calls.length]).toEqual([false, 0])
  await submit()
  expect(page.close).toHaveBeenCalledTimes(1)
  expect(pay).toHaveBeenLastCalledWith('pm_1', '2027-01-31', expect.any(Function))
  // The second press gets its card from what the hook holds; the provider isn't asked to save it
  // again.
  expect(cards.saveCard).toHaveBeenCalledTimes(1)
})

test('a card whose saving got no answer is saved by the next press', async () => {
  jest.mocked(updateAddressApi).mockResolvedValue({})
  // Numbers the secrets, so that a reused one can be told from a new one.
  let secrets = 0
  jest.mocked(createSetupIntentApi).mockImplementation(async () => ({ clientSecret: `secret_${++secrets}` }))
  const used: string[] = []
  const cards = {
    createPaymentMethod: async () => ({ id: 'pm_1' }),
    // The provider takes each secret once.
    async saveCard(secret: string) {
      if (used.includes(secret)) throw new Error('It has succeeded already')
      used.push(secret)
      // The secret is used up although the caller sees a failure. Sending `secret_1` again would
      // end in the error above; the second press passes because it brings `secret_2`.
      if (used.length === 1) throw new Error('Network request failed')
    },
  }
  const page = { failed: jest.fn(), askMandate: jest.fn(), showDeposits: jest.fn(), close: jest.fn() }
  const pay = jest.fn()
  const productDetails = { id: 2, name: 'French', price: 5, currency: 'USD' }
  const { result } = renderHook(() => useMethod({ type: 1, productDetails }, pay, page))
  const values = { ...newMethod('2027-01-31'), townID: 3 }
  const submit = () => act(() => result.current.submit(cards as unknown as Cards, values))
  await submit()
  await submit()
  expect(page.failed.mock.calls).toEqual([['Network request failed']])
  expect(pay).toHaveBeenCalledTimes(1)
})
