/*
 * Checks how `attended` chooses between counting the rows and using the number kept in the
 * assignment.
 */
import type { AssignedStudentRecord } from '@/records/assignment'
import { attended } from './attended'

/**
 * Online, students 1 and 2 count. Offline only student 1 does: 2 has no result and 3 was absent.
 */
const students = [
  { id: 1, submitted: true, evaluated: true },
  { id: 2, submitted: true },
  { id: 3, evaluated: true, absent: true },
] as AssignedStudentRecord[]

// The last two columns are `count` and the expected number. With 35 students and three rows, the
// larger of 2 and 28, or of 2 and 0, is taken.
test.each([
  ['counted, with the newest hand-ins', { online: true, studentsSubmited: 1 }, 3, 2],
  ['as the service says while pages are missing', { online: true, studentsSubmited: 28 }, 35, 28],
  ['at least those who are seen', { online: true, studentsSubmited: 0 }, 35, 2],
  ['by their results where nothing is handed in', { online: false, studentsSubmited: 0 }, 3, 1],
])('students who attended: %s', (_, assignment, count, number) =>
  expect(attended({ id: 1, ...assignment }, { rows: students, count })).toBe(number),
)
