import { addDirectFeeCollectionCourseApi, getCourseUserFeePaidDetailsApi } from '@/api/feeCollection'
import { feeRecorder } from './feeRecorder'

jest.mock('@/api/feeCollection')

const offline = { message: 'Network request failed' }
const books = { length: 3, body: [] }

test.each<[string, boolean, boolean]>([
  ['at once', true, true],
  ['at the next press, while there is no connection', true, false],
  ['not', false, true],
])(
  'a fee whose answer was lost is found in the books %s, and recorded once',
  async (_, isIn, isReachable) => {
    // The cases share the books, so each starts again from three payments.
    books.length = 3
    let isConnected = true
    const add = jest.mocked(addDirectFeeCollectionCourseApi).mockReset()
    jest.mocked(getCourseUserFeePaidDetailsApi).mockImplementation(async () => {
      if (!isConnected) throw offline
      return { ...books }
    })
    // The first try may reach the books, yet its answer is lost either way.
    add.mockImplementationOnce(async () => {
      if (isIn) books.length++
      isConnected = isReachable
      throw offline
    })
    add.mockResolvedValue({ id: 7 })
    const record = feeRecorder({ id: 1 }, 7)
    const first = await record({}).catch(() => 'failed')
    isConnected = true
    if (first === 'failed') await record({})
    // In the second case the count fails too, so 3 is remembered and the next press finds 4
    // without adding.
    expect([first, add.mock.calls.length]).toEqual([isIn && isReachable ? undefined : 'failed', isIn ? 1 : 2])
  },
)
