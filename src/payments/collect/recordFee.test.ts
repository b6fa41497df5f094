/*
 * A lost answer is settled by the count of payments: from 3 before, 4 means recorded and gives
 * undefined, while 3 passes the error on.
 */
import { addDirectFeeCollectionCourseApi, getCourseUserFeePaidDetailsApi } from '@/api/feeCollection'
import { recordFee } from './recordFee'

jest.mock('@/api/feeCollection')

const offline = { message: 'Network request failed' }

test.each([
  ['is in the books', 4, undefined],
  ["isn't in the books", 3, offline],
])('a fee whose answer was lost and that %s', async (_, length, outcome) => {
  jest.mocked(addDirectFeeCollectionCourseApi).mockRejectedValue(offline)
  jest.mocked(getCourseUserFeePaidDetailsApi).mockResolvedValue({ length, body: [] })
  // The catch turns a rejection into a value, so both outcomes compare alike.
  expect(await recordFee({ id: 1 }, 7, {}, 3).catch((error: unknown) => error)).toEqual(outcome)
})
