import { hasAccessLapsed } from '@/core/user/access'
import { saveClassroom, saveCourse } from '@/core/kept/cache'
import { ClassroomRole, CourseRole } from '@/core/common/enums'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** Opens a classroom that the user belongs to, or what it is about once paid access has run out. */
export function openClassroom(navigation: AppNavigation, classroom: ClassroomRecord) {
  saveClassroom(classroom)
  push(navigation, hasAccessLapsed(classroom) ? 'ClassroomInfo' : 'Classroom', { classroom: classroom.id })
}

/** Pinned courses go back to their page when it is open; a card always opens another one. */
export function openCourse(navigation: AppNavigation, course: CourseRecord, open = push) {
  saveCourse(course)
  open(navigation, 'Course', { course: course.id })
}

/** A search finds other people's too, and its dates bind students only. */
export function foundClassroomPage(classroom: ClassroomRecord): 'Classroom' | 'ClassroomInfo' {
  const { role } = classroom
  const isOut = role === ClassroomRole.SUBSCRIBER && hasAccessLapsed(classroom)
  return role === ClassroomRole.GUEST || isOut ? 'ClassroomInfo' : 'Classroom'
}

export function openFoundClassroom(navigation: AppNavigation, classroom: ClassroomRecord) {
  saveClassroom(classroom)
  push(navigation, foundClassroomPage(classroom), { classroom: classroom.id })
}

export function openFoundCourse(navigation: AppNavigation, course: CourseRecord) {
  saveCourse(course)
  push(navigation, course.role === CourseRole.GUEST ? 'CourseInfo' : 'Course', { course: course.id })
}
