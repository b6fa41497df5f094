/*
 * Builds a report's PDF name from its id and two days.
 */
import { dayInName } from '@/core/common/times'
import type { AssessmentRecord } from '@/records/work'

export const reportName = ({ id, time, pTime }: AssessmentRecord) =>
  `assessment-result-${dayInName(time)}-${id}-${dayInName(pTime)}.pdf`
