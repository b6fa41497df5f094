/*
 * Builds the name of an assignment's result report from its id and two dates.
 */
import { dayInName } from '@/core/common/times'
import type { AssignmentRecord } from '@/records/assignment'

export const reportName = ({ id, submissionDate, time }: AssignmentRecord): string =>
  `assignmentResult-${dayInName(submissionDate)}-${id}-${dayInName(time)}`
