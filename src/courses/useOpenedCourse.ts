import { useEffect, useEffectEvent } from 'react'
import { getCourseById, getCourseByUname } from '@/api/courses'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { showFailure } from '@/core/common/toast'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { useLoad, type Load } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'

interface Opened {
  course?: Id
  /** What a link may know it by. */
  courseUName?: string
  programId?: Id
}

const isGone = (failure?: { message?: string }) => failure?.message === 'Course not found'

/** The course that a page is about. When it is gone, or was never there, the page is told to leave. */
export function useOpenedCourse(
  { course, courseUName, programId: programID }: Opened,
  leave: () => void,
): Load<CourseRecord> {
  const named = useLoad(['courseNamed', courseUName], () => getCourseByUname(courseUName!), {
    when: course === undefined && !!courseUName,
    final: isGone,
  })
  const id = course ?? named.data?.id
  const load = useLoad(['course', id], () => getCourseById(id!), { when: id !== undefined, final: isGone })
  useReloadOnFocus(load.reload)
  useObservable(observables.getCourseObservables, (event) => {
    if (event.delete && id !== undefined && sameId(event.course.id, id)) leave()
  })

  const wasMissing = isGone(named.failed) || isGone(load.failed)
  const drop = useEffectEvent(() => {
    showFailure('Course not found')
    if (id === undefined) leave()
    else observables.triggerCourseObservable({ delete: true, course: { id }, programID })
  })
  useEffect(() => {
    if (wasMissing) drop()
  }, [wasMissing])
  return id === undefined ? { ...named, data: undefined } : load
}
