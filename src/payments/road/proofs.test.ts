import { confirmInAppPurchaseApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { CourseRole } from '@/core/common/enums'
import { sendWaiting } from '@/core/services/outbox'
import { endSession, setAuth } from '@/core/user/session'
import { finish } from '@/platform/storePurchase'
import type { CourseRoleName } from '@/records/course'
import { proofs } from './proofs'
import { sayProcessing } from './sayProcessing'
import { paidState } from './settle'
import { isUnderWay } from './underWay'

jest.mock('@/api/coursePurchase')
jest.mock('@/api/courses')
jest.mock('@/platform/storePurchase')
jest.mock('./sayProcessing')

const settle = (seconds = 0) => jest.advanceTimersByTimeAsync(seconds * 1000)
const purchase = { id: '7', transactionReceipt: 'receipt' }
const taken = {
  gateway: 'IOS_IN_APP_PURCHASE' as const,
  proof: { purchase },
  course: 1,
  before: paidState({ id: 1, role: CourseRole.GUEST }),
  words: '',
}
const courseShows = (role: CourseRoleName) => jest.mocked(getCourseById).mockResolvedValue({ id: 1, role })

beforeEach(() => {
  jest.useFakeTimers()
  setAuth({ id: 1, token: 't' })
  jest.mocked(finish).mockResolvedValue()
  jest.mocked(sayProcessing).mockReset()
  courseShows(CourseRole.GUEST)
})

test.each<[string, () => Promise<unknown>]>([
  ['counted', async () => ({ id: 1 })],
  ['refused', () => Promise.reject({ status: 400, message: 'Used already' })],
])(
  'whoever has paid is not asked again while the proof is %s and the course shows nothing',
  async (_, answer) => {
    jest.mocked(confirmInAppPurchaseApi).mockImplementation(answer as never)
    for (const shown of [true, false]) {
      courseShows(CourseRole.GUEST)
      void proofs.post(1, taken)
      await settle(5 * 60)
      expect(isUnderWay(1)).toBe(true)
      endSession()
      setAuth({ id: 2, token: 'u' })
      expect(isUnderWay(1)).toBe(false)
      setAuth({ id: 1, token: 'v' })
      void sendWaiting({})
      await settle(9 * 60)
      expect(isUnderWay(1)).toBe(true)
      if (shown) courseShows(CourseRole.SUBSCRIBER)
      await settle(90)
      expect([isUnderWay(1), jest.mocked(sayProcessing).mock.calls.length]).toEqual([false, Number(!shown)])
    }
  },
)

test('a purchase that counted though the answer was lost is finished at the store', async () => {
  // The store would hand it out again, in place of the next one for the same price.
  jest.mocked(confirmInAppPurchaseApi).mockRejectedValue({ status: 400, message: 'Used already' })
  courseShows(CourseRole.SUBSCRIBER)
  await proofs.post(1, taken)
  await settle()
  expect(finish).toHaveBeenCalledWith(purchase)
})
