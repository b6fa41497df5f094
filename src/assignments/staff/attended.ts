import type { AssignedStudentRecord, AssignmentRecord } from '@/records/assignment'

interface Students {
  rows: readonly AssignedStudentRecord[]
  /** How many there are, also on pages not loaded yet. */
  count: number
}

/**
 * How many students have attended: online those who handed in, offline those with a result who weren't absent. Changes
 * show at once where all students are loaded.
 */
export const attended = (
  { online, studentsSubmited = 0 }: AssignmentRecord,
  { rows, count }: Students,
): number => {
  if (!rows.length) return studentsSubmited
  const seen = rows.filter(({ submitted, evaluated, absent }) =>
    online ? submitted : evaluated && !absent,
  ).length
  return rows.length >= count ? seen : Math.max(seen, studentsSubmited)
}
