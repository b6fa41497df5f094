import { getDateAndTime } from '@/core/common/times'
import type { AssignmentRecord } from '@/records/assignment'

/** The day counts that holds for the reader: a student may have been given more time. */
export const deadline = ({ resubmit, submissionDate }: AssignmentRecord): string =>
  getDateAndTime(resubmit || submissionDate)

/** "2 Days" during which a late hand-in is still taken; nothing for none. */
export function graceText({ gracePeriod }: AssignmentRecord): string | undefined {
  const { type, value } = gracePeriod ?? { type: '0', value: 0 }
  return value > 0 ? `${value} ${type === '0' ? 'Hour' : 'Day'}${value > 1 ? 's' : ''}` : undefined
}
