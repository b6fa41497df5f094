import { observables } from '@/core/hubs/observables'
import { getCourse } from '@/core/kept/cache'
import type { CourseRecord } from '@/records/course'

/** Tells all pages of a change that this user has just made to the course. */
export const tellCourse = (course: CourseRecord, change: Partial<CourseRecord>) =>
  observables.triggerCourseObservable({
    delete: false,
    course: { ...(getCourse(course.id) ?? course), ...change },
  })
