import { pair } from '@/core/hubs/hub'
import type { PickedFileRecord } from '@/records/common'

/** A photo that was taken for the answer that lies under the camera. */
export const {
  getAssessmentStudentCapturedImageObservable,
  triggerAssessmentStudentCapturedImageObservable,
} = pair<PickedFileRecord>()(
  'getAssessmentStudentCapturedImageObservable',
  'triggerAssessmentStudentCapturedImageObservable',
)
