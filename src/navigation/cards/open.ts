import { pageOf } from '@/core/user/access'
import { CourseRole } from '@/core/common/enums'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import type { Moves } from '@/ui/navigation/useMoves'

export const openClassroom = (moves: Moves, classroom: ClassroomRecord) =>
  moves.push(pageOf(classroom), { classroom: classroom.id })

/** Pinned courses go back to their page when it is open; a card always opens another one. */
export const openCourse = (moves: Moves, course: CourseRecord, open = moves.push) =>
  open('Course', { course: course.id })

/** A search finds other people's, too. */
export const openFoundCourse = (moves: Moves, course: CourseRecord) =>
  moves.push(course.role === CourseRole.GUEST ? 'CourseInfo' : 'Course', { course: course.id })
