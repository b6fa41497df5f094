/*
 * Checks, with both course services mocked, that progress the record already exceeds is not sent:
 * 60 is held back against the stored 120, while 180 and 240 go out.
 */
import { getCourseById } from '@/api/courses'
import { updateLearningPathVideoWatchDurationApi } from '@/api/learningPaths'
import { LearningPathType } from '@/core/common/enums'
import { progressTeller } from './watchEnds'

jest.mock('@/api/courses')
jest.mock('@/api/learningPaths')

test('a film that was seen further on another device stays so, and is told on from there', async () => {
  const film = { id: 3, type: LearningPathType.VIDEO, duration: 528, watchDuration: 120 }
  jest.mocked(getCourseById).mockResolvedValue({ id: 1, learningPath: { id: 2, contents: [film] } })
  jest
    .mocked(updateLearningPathVideoWatchDurationApi)
    .mockResolvedValue({ message: 'Watch duration updated' })
  const tell = progressTeller()
  // One teller, awaited call by call, because each call relies on what the former left in it.
  for (const seconds of [60, 180, 240]) await tell({ course: 1, module: 2, film: 3, seconds })
  const told = jest.mocked(updateLearningPathVideoWatchDurationApi).mock.calls.map((call) => call[3])
  expect(told).toEqual([180, 240])
})
