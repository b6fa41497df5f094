import { getCoursesApi } from '@/api/courses'
import { CourseGrid } from '@/navigation/lists/CourseGrid'
import { useCourseList } from '@/navigation/lists/useCourseList'
import { pageSize } from '@/ui/data/usePagedList'

/** The courses of the institution that the user may see. */
export function Courses() {
  const list = useCourseList({ own: true, key: ['myCourses'], load: getCoursesApi, size: pageSize(10, 30) })
  return <CourseGrid list={list} />
}
