import { buy, PurchaseCancelled, PurchaseDeferred } from '@/platform/storePurchase'
import { storeGateway } from './storeGateway'

jest.mock('@/api/coursePurchase')
jest.mock('@/platform/storePurchase', () => ({
  ...jest.requireActual('@/platform/storePurchase'),
  buy: jest.fn(),
  unfinished: async () => undefined,
}))

const asked = { order: '1', product: 'course' }

test.each([
  ['was given up', new PurchaseCancelled(), undefined, true],
  ['a parent may still agree to', new PurchaseDeferred(), undefined, false],
  ['a parent was asked for before', new PurchaseCancelled(), asked, false],
])('a purchase that %s', async (_, failure, former, isForgotten) => {
  jest.mocked(buy).mockRejectedValue(failure)
  const notes = { former, keep: jest.fn(), drop: jest.fn() }
  const order = { course: { id: 1 }, fee: { inAppProductID: 'course' }, couponCode: '' }
  await expect(storeGateway.take(order, notes)).rejects.toBe(failure)
  expect(notes.keep).toHaveBeenCalled()
  expect(notes.drop.mock.calls.length > 0).toBe(isForgotten)
})
