/*
 * Builds the paged lists of pinned classrooms and courses for the strip and the full pages. Each
 * loads through its own API call, then `useMerge` applies pushed changes, adding unknown records
 * at `place` and dropping those that `gone` picks out.
 */
import { getPinnedClassroomsApi } from '@/api/classrooms'
import { getPinnedCoursesApi } from '@/api/courses'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, type PagedOptions } from '@/ui/data/usePagedList'
import { withLiveFirst } from './changes'

interface Options {
  size: number
  /** Where something newly pinned goes. */
  place: 'top' | 'end'
  /** Over a list: how often that has been loaded. The pins load anew with it. */
  loads?: number
}

/**
 * A `loads` of undefined, 0 or 1 gives the key 1, so the first load of the list below doesn't
 * change it. From 2 on, each new count makes a new key.
 */
const options = (name: string, { size, loads }: Options) =>
  ({
    key: [name, Math.max(1, loads ?? 1)],
    size,
  }) satisfies Partial<PagedOptions<unknown>>

/** The user's pinned classrooms: they come and go with their pin. */
export function usePinnedClassrooms(asked: Options) {
  const list = usePagedList<ClassroomRecord>({
    ...options('pinnedClassrooms', asked),
    kind: 'classroom',
    load: getPinnedClassroomsApi,
  })
  useMerge(list, observables.getClassroomObservables, {
    record: ({ channel }) => channel,
    // A record that still exists but has lost its `pin` leaves the list just like a deleted one.
    gone: ({ channel, delete: gone }) => !!gone || !channel.pin,
    unknown: asked.place,
  })
  useObservable(observables.getLiveClassroomObservable, (live) =>
    list.change((rows) => withLiveFirst(rows, live)),
  )
  return list
}

export function usePinnedCourses(asked: Options) {
  const list = usePagedList<CourseRecord>({
    ...options('pinnedCourses', asked),
    kind: 'course',
    load: getPinnedCoursesApi,
  })
  useMerge(list, observables.getCourseObservables, {
    record: ({ course }) => course,
    gone: ({ course, delete: gone }) => !!gone || !course.pin,
    unknown: asked.place,
  })
  return list
}
