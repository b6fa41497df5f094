import { getLanguage } from '@/core/common/words'
import type { CourseRecord } from '@/records/course'

/** Why a course takes nobody more; undefined while it does. */
export function closedText({ maxSubscribersAllowed = 0, followers = 0, stopEnrolling }: CourseRecord) {
  if (maxSubscribersAllowed && followers >= maxSubscribersAllowed) return 'Maximum subscribers reached'
  return stopEnrolling ? `No new students are allowed to this ${getLanguage().course_small}` : undefined
}
