import { pair } from '@/core/hubs/hub'
import type { PickedFileRecord } from '@/records/common'

/** A photo that was taken for the hand-in that lies under the camera. */
export const {
  getAssignmentStudentCapturedImageObservable,
  triggerAssignmentStudentCapturedImageObservable,
} = pair<PickedFileRecord>()(
  'getAssignmentStudentCapturedImageObservable',
  'triggerAssignmentStudentCapturedImageObservable',
)
