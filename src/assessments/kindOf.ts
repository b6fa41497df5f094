import { AssessmentType } from '@/core/common/enums'
import type { AssessmentRecord } from '@/records/work'

/** "Class Test", or "Internal Exam" for whatever else it is. */
export const kindOf = ({ type }: Pick<AssessmentRecord, 'type'>) =>
  type === AssessmentType.CLASS_TEST ? 'Class Test' : 'Internal Exam'

export const modeAndKindOf = (assessment: Pick<AssessmentRecord, 'type' | 'external'>) =>
  `${assessment.external ? 'Offline' : 'Online'} - ${kindOf(assessment)}`
