/*
 * Checks that a count nobody has set reads as 0 at once while listeners hear of it one microtask
 * later, and that number and string ids reach the same count.
 */
import { getTotalAssessments, getTotalResources, setTotalAssessments } from './classroomTotals'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'

test('a first read says 0 at once and tells others only afterwards', async () => {
  const heard = jest.fn()
  ClassroomPageObservables.getCountsObservable().subscribe(heard)
  expect(getTotalResources(5)).toBe(0)
  expect(heard).not.toHaveBeenCalled()
  // One turn of the microtask queue is enough, because the getter queued its publish before this
  // await.
  await Promise.resolve()
  expect(heard.mock.calls).toEqual([[{ classroomID: 5, totalResources: 0, totalAssessments: undefined }]])
  setTotalAssessments('5', 3)
  expect([getTotalAssessments(5), heard.mock.lastCall]).toEqual([
    3,
    [{ classroomID: '5', totalResources: 0, totalAssessments: 3 }],
  ])
})
