import type { AssignedStudentRecord, AssignmentRecord } from '@/records/assignment'

interface Students {
  rows: readonly AssignedStudentRecord[]
  /** How many there are, also on pages not loaded yet. */
  count: number
}

/** How many students have attended. Hand-ins show at once where all students are loaded. */
export const attended = (
  { online, studentsSubmited = 0 }: AssignmentRecord,
  { rows, count }: Students,
): number =>
  online && rows.length > 0 && rows.length >= count
    ? rows.filter(({ submitted }) => submitted).length
    : studentsSubmited
