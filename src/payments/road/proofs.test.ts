import { confirmInAppPurchaseApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { CourseRole } from '@/core/common/enums'
import { finish } from '@/platform/storePurchase'
import { proofs } from './proofs'
import { paidState } from './settle'
import { isUnderWay } from './underWay'

jest.mock('@/api/coursePurchase')
jest.mock('@/api/courses')
jest.mock('@/platform/storePurchase')

beforeEach(() => void jest.mocked(finish).mockResolvedValue())

const before = paidState({ id: 1, role: CourseRole.GUEST })

test('whoever has paid is offered no second payment while the course does not show the first', async () => {
  jest.useFakeTimers()
  jest.mocked(confirmInAppPurchaseApi).mockResolvedValue({ id: 1 })
  jest.mocked(getCourseById).mockResolvedValue({ id: 1, role: CourseRole.GUEST })
  const taken = {
    gateway: 'IOS_IN_APP_PURCHASE' as const,
    proof: {},
    course: 1,
    before,
    words: '',
    joins: true,
  }
  const counted = proofs.post(1, taken)
  await jest.advanceTimersByTimeAsync(5 * 60_000)
  expect(isUnderWay(1)).toBe(true)
  jest.mocked(getCourseById).mockResolvedValue({ id: 1, role: CourseRole.SUBSCRIBER })
  await jest.advanceTimersByTimeAsync(30_000)
  await counted
  expect(isUnderWay(1)).toBe(false)
  jest.useRealTimers()
})

test('a purchase that counted though the answer was lost is finished at the store', async () => {
  // The store would hand it out again, in place of the next one for the same price.
  jest.mocked(confirmInAppPurchaseApi).mockRejectedValue({ status: 400, message: 'Used already' })
  jest.mocked(getCourseById).mockResolvedValue({ id: 1, role: CourseRole.SUBSCRIBER })
  const purchase = { transactionId: '7' }
  const taken = {
    gateway: 'IOS_IN_APP_PURCHASE' as const,
    proof: { purchase },
    course: 1,
    before,
    words: '',
  }
  await expect(proofs.post(1, taken)).rejects.toMatchObject({ status: 400 })
  expect(finish).toHaveBeenCalledWith(purchase)
})
