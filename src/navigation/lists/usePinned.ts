import { getPinnedClassroomsApi } from '@/api/classrooms'
import { getPinnedCoursesApi } from '@/api/courses'
import { useObservable } from '@/core/hub'
import { observables } from '@/core/hubs/observables'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { withLiveClass, withMessagesSeen } from './changes'

interface Options {
  size: number
  /** Where something newly pinned goes. */
  place: 'top' | 'end'
}

/** The user's pinned classrooms: they come and go with their pin. */
export function usePinnedClassrooms({ size, place }: Options) {
  const list = usePagedList<ClassroomRecord>({ key: ['pinned'], load: getPinnedClassroomsApi, size })
  useMerge(list, observables.getClassroomObservables, {
    record: ({ channel }) => channel,
    gone: ({ channel, delete: gone }) => !!gone || !channel.pin,
    unknown: place,
  })
  useObservable(observables.getLiveClassroomObservable, (live) =>
    list.change((rows) => withLiveClass(rows, live)),
  )
  useObservable(observables.getMessageSeenObservable, (id) =>
    list.change((rows) => withMessagesSeen(rows, id)),
  )
  return list
}

export function usePinnedCourses({ size, place }: Options) {
  const list = usePagedList<CourseRecord>({ key: ['pinned'], load: getPinnedCoursesApi, size })
  useMerge(list, observables.getCourseObservables, {
    record: ({ course }) => course,
    gone: ({ course, delete: gone }) => !!gone || !course.pin,
    unknown: place,
  })
  return list
}
