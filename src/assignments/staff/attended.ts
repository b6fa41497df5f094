import type { AssignedStudentRecord, AssignmentRecord } from '@/records/assignment'

interface Students {
  rows: readonly AssignedStudentRecord[]
  /** How many there are, also on pages not loaded yet. */
  count: number
}

/** How many students have attended. Hand-ins show at once: all of them where all students are loaded. */
export const attended = (
  { online, studentsSubmited = 0 }: AssignmentRecord,
  { rows, count }: Students,
): number => {
  if (!online || !rows.length) return studentsSubmited
  const seen = rows.filter(({ submitted }) => submitted).length
  return rows.length >= count ? seen : Math.max(seen, studentsSubmited)
}
