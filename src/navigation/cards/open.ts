import { hasAccessLapsed } from '@/core/user/access'
import { ClassroomRole, CourseRole } from '@/core/common/enums'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import type { Moves } from '@/ui/navigation/useMoves'

/** Opens a classroom that the user belongs to, or what it is about once paid access has run out. */
export const openClassroom = (moves: Moves, classroom: ClassroomRecord) =>
  moves.push(hasAccessLapsed(classroom) ? 'ClassroomInfo' : 'Classroom', { classroom: classroom.id })

/** Pinned courses go back to their page when it is open; a card always opens another one. */
export const openCourse = (moves: Moves, course: CourseRecord, open = moves.push) =>
  open('Course', { course: course.id })

/** A search finds other people's too, and its dates bind students only. */
export function foundClassroomPage(classroom: ClassroomRecord): 'Classroom' | 'ClassroomInfo' {
  const { role } = classroom
  const isOut = role === ClassroomRole.SUBSCRIBER && hasAccessLapsed(classroom)
  return role === ClassroomRole.GUEST || isOut ? 'ClassroomInfo' : 'Classroom'
}

export const openFoundClassroom = (moves: Moves, classroom: ClassroomRecord) =>
  moves.push(foundClassroomPage(classroom), { classroom: classroom.id })

export const openFoundCourse = (moves: Moves, course: CourseRecord) =>
  moves.push(course.role === CourseRole.GUEST ? 'CourseInfo' : 'Course', { course: course.id })
