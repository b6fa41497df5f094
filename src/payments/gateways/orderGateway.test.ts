import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { setCurrency } from '@/core/user/session'
import { openCheckout } from '@/platform/checkout'
import { orderGateway } from './orderGateway'

jest.mock('@/platform/checkout')

test('a fee is ordered in the currency in which it was shown, though the device has found out its own since', async () => {
  const fetched = jest.fn(async (_url: string, _init: RequestInit) => ({
    status: 200,
    text: async () => '{}',
  }))
  global.fetch = fetched as never
  jest.mocked(openCheckout).mockResolvedValue({ razorpay_payment_id: '1', razorpay_signature: '2' })
  setCurrency('')
  const fee = await calculateCourseFeeApi(5)
  setCurrency('USD')
  const notes = { keep: async () => undefined, begin: () => undefined }
  await orderGateway.take({ course: { id: 5 }, fee, couponCode: '' }, notes)
  const asked = fetched.mock.calls.map(([url, { headers }]) => [
    new URL(url).searchParams.get('currency'),
    (headers as Record<string, string>).currency,
  ])
  expect(asked).toEqual([
    ['', ''],
    ['', ''],
  ])
})
