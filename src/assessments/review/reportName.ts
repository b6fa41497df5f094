import { format } from 'date-fns/format'
import { serverDay } from '@/core/common/times'
import type { AssessmentRecord } from '@/records/work'

const day = (time?: string | null) => {
  const date = serverDay(time)
  return date ? format(date, 'ddMMMyyyy') : ''
}

/** Names the calendar days that the texts hold, whatever the device's zone. */
export const reportName = ({ id, time, pTime }: AssessmentRecord) =>
  `assessment-result-${day(time)}-${id}-${day(pTime)}.pdf`
