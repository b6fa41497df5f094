/*
 * Seeds two certificates of one student for the same course, so that both values of `status`
 * occur: the older one has status 1 and a grade, the newer one status 0 and none.
 */
import { table } from '../kernel/table'

/** What a student got for a course; somebody else reviews it. */
export interface Certificate {
  id: number
  courseID: number
  student: number
  name: string
  courseName: string
  grade?: string
  createdAt: string
  status: 0 | 1
}

export const certificates = table<Certificate>((world) => [
  {
    id: 3301,
    courseID: 401,
    student: 108,
    name: 'Aarav Kapoor',
    courseName: '10th Grade Mathematics',
    grade: 'A',
    createdAt: world.daysAgo(40, 3301),
    status: 1,
  },
  {
    id: 3302,
    courseID: 401,
    student: 108,
    name: 'Aarav Kapoor',
    courseName: '10th Grade Mathematics',
    createdAt: world.daysAgo(2, 3302),
    status: 0,
  },
])
