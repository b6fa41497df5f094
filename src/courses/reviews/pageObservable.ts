import { pair } from '@/core/hubs/hub'
import type { Id } from '@/records/common'
import type { CourseReviewRecord } from '@/records/coursePage'

/** Reviews that were written, changed or deleted on this device. */
export const pageObservable = pair<{
  delete: boolean
  message: { courseId: Id; message: CourseReviewRecord }
}>()('getMessageObservable', 'triggerMessageObservable')
