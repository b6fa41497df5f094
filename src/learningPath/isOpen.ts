import { isVideo } from './modules'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { isDone, isWatched, positionOf, type ContentEntry } from './contents'

/** Whether what comes before has been done; assessments that nobody has to take don't count. */
function isPreviousDone(before: readonly ContentEntry[]): boolean {
  const previous = before.findLast(({ lpItem }) => isVideo(lpItem) || lpItem.mandatoryToAttend)
  return !!previous && isDone(previous.lpItem)
}

/** Whether a student may play a video or take an assessment now. */
export function isOpenToStudent(
  { id }: LearningPathItemRecord,
  list: readonly ContentEntry[],
  currentId: Id,
): boolean {
  const at = positionOf(list, id)
  const entry = list[at]
  if (!entry) return false
  const { learningPath, lpItem } = entry
  if (isVideo(lpItem) && lpItem.free) return true
  if (!learningPath.paid) return false
  if (at === 0 || sameId(lpItem.id, currentId)) return true
  if (isVideo(lpItem) ? isWatched(lpItem) : lpItem.mandatoryToAttend && lpItem.result) return true
  return isPreviousDone(list.slice(0, at))
}
