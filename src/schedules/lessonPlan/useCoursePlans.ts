/*
 * Loads the lesson plans of a course and applies the course's plan events to the loaded list, so
 * an open list follows additions, changes and deletions without loading again.
 */
import { getAllCourseLessonPlansApi } from '@/api/lessonPlans'
import { useObservable } from '@/core/hubs/hub'
import { classLessonPlanObervables } from '@/core/hubs/classLessonPlanObervables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { merged } from '@/ui/data/useMerge'
import { useLoad } from '@/ui/data/useLoad'

const idOf = ({ id }: { id: Id }) => id

/** The lesson plans of a course, while the staff changes them. */
export function useCoursePlans(courseID: Id) {
  const load = useLoad(['courseLessonPlans', courseID], () => getAllCourseLessonPlansApi(courseID))
  useObservable(classLessonPlanObervables.getCourseSyllabusObservable, (event) => {
    // The observable is not bound to one course, so events of others are dropped here.
    if (!sameId(event.courseID, courseID)) return
    const { id, name } = event.syllabus
    // Spread into a new array, and only id and name of the event's syllabus go into the list.
    load.change((plans) => [...merged(plans, { id, name }, !!event.delete, idOf)])
  })
  return load
}
