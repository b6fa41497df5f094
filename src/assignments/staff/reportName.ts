import { format } from 'date-fns/format'
import { serverDay } from '@/core/common/times'
import type { AssignmentRecord } from '@/records/assignment'

const day = (time?: string) => {
  const date = serverDay(time)
  return date ? format(date, 'ddMMMyyyy') : ''
}

/** Names the calendar days that the texts hold, whatever the device's zone. */
export const reportName = ({ id, submissionDate, time }: AssignmentRecord): string =>
  `assignmentResult-${day(submissionDate)}-${id}-${day(time)}`
