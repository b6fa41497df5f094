import { useEffect, useEffectEvent } from 'react'
import { getCourseById, getCourseByUname } from '@/api/courses'
import { observables } from '@/core/hubs/observables'
import { showFailure } from '@/core/common/toast'
import type { Id } from '@/records/common'
import { useLeaveWhenGone } from '@/ui/data/useLeaveWhenGone'
import { useLoad } from '@/ui/data/useLoad'
import { useRecordPage, type RecordPage } from '@/ui/data/useRecordPage'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'

interface Opened {
  course?: Id
  /** What a link may know it by. */
  courseUName?: string
  programId?: Id
}

const isGone = (failure?: { message?: string }) => failure?.message === 'Course not found'

/** The course that a page is about, opened by its id or its short name. A course that was never there closes it, too. */
export function useOpenedCourse({ course, courseUName, programId: programID }: Opened): RecordPage<'course'> {
  const named = useLoad(['courseNamed', courseUName], () => getCourseByUname(courseUName!), {
    when: course === undefined && !!courseUName,
    final: isGone,
  })
  const id = course ?? named.data?.id
  // A page that was opened by the name has no id among its parameters.
  useLeaveWhenGone({ course: named.data })
  const page = useRecordPage('course', id, getCourseById, { final: isGone })
  const { load, leave } = page
  useReloadOnFocus(load.reload)

  const wasMissing = isGone(named.failed) || isGone(load.failed)
  const drop = useEffectEvent(() => {
    if (id !== undefined)
      return observables.triggerCourseObservable({ delete: true, course: { id }, programID })
    showFailure('Course not found')
    leave()
  })
  useEffect(() => {
    if (wasMissing) drop()
  }, [wasMissing])
  return id === undefined ? { ...page, load: { ...named, data: undefined } } : page
}
