import { buy, PurchaseCancelled, PurchaseDeferred } from '@/platform/storePurchase'
import { storeGateway } from './storeGateway'
import { storeOrders } from './storeOrders'

jest.mock('@/api/coursePurchase')
jest.mock('@/platform/storePurchase', () => ({
  ...jest.requireActual('@/platform/storePurchase'),
  buy: jest.fn(),
  unfinished: async () => undefined,
}))

const fail = async (failure: Error) => {
  jest.mocked(buy).mockRejectedValue(failure)
  const order = { course: { id: 1 }, fee: { inAppProductID: 'course' }, couponCode: '' }
  await expect(storeGateway.take(order)).rejects.toBe(failure)
}

test('only what a parent may still agree to is remembered without a purchase', async () => {
  await fail(new PurchaseCancelled())
  expect(storeOrders.waiting(1)).toBeUndefined()
  await fail(new PurchaseDeferred())
  await fail(new PurchaseCancelled())
  expect(storeOrders.waiting(1)).toMatchObject({ course: 1, product: 'course' })
})
