import { getPinnedClassroomsApi } from '@/api/classrooms'
import { getPinnedCoursesApi } from '@/api/courses'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { withLiveClass, withMessagesSeen, withPlan } from './changes'

interface Options {
  size: number
  /** Where something newly pinned goes. */
  place: 'top' | 'end'
  /** Over a list: how often that has been loaded. The pins load anew with it. */
  loads?: number
}

const options = ({ size, loads }: Options) => ({
  key: [Math.max(1, loads ?? 1)],
  size,
  reconnected: loads === undefined,
})

/** The user's pinned classrooms: they come and go with their pin. */
export function usePinnedClassrooms(asked: Options) {
  const list = usePagedList<ClassroomRecord>({ ...options(asked), load: getPinnedClassroomsApi })
  useMerge(list, observables.getClassroomObservables, {
    record: ({ channel }) => channel,
    gone: ({ channel, delete: gone }) => !!gone || !channel.pin,
    unknown: asked.place,
  })
  useObservable(observables.getLiveClassroomObservable, (live) =>
    list.change((rows) => withLiveClass(rows, live)),
  )
  useObservable(observables.getMessageSeenObservable, (id) =>
    list.change((rows) => withMessagesSeen(rows, id)),
  )
  useObservable(observables.getPaymentPlanUpdateObservable, (event) =>
    list.change((rows) => withPlan(rows, event)),
  )
  return list
}

export function usePinnedCourses(asked: Options) {
  const list = usePagedList<CourseRecord>({ ...options(asked), load: getPinnedCoursesApi })
  useMerge(list, observables.getCourseObservables, {
    record: ({ course }) => course,
    gone: ({ course, delete: gone }) => !!gone || !course.pin,
    unknown: asked.place,
  })
  return list
}
