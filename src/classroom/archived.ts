import { format } from 'date-fns/format'
import { ClassroomRole } from '@/core/common/enums'
import { serverTime } from '@/core/common/times'

type Archived = { archive?: string; role?: string }

/** Staff lose an archived classroom or course at once, its students when the day has come. */
export function isClosedFor({ archive, role }: Archived, now = new Date()): boolean {
  if (!archive) return false
  const end = serverTime(archive)
  return role !== ClassroomRole.SUBSCRIBER || !end || now >= end
}

export const archiveDay = ({ archive }: Archived): string => {
  const end = serverTime(archive)
  return end ? format(end, 'dd MMMM yyyy, hh:mm a') : ''
}
