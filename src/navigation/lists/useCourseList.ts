import { observables } from '@/core/hubs/observables'
import { useInstitution } from '@/core/user/me'
import { user } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, type PagedOptions } from '@/ui/data/usePagedList'
import { isOthersCourse } from './changes'

type Options = Omit<PagedOptions<CourseRecord>, 'offlineKey'> & { own: boolean }

/** A list of courses that follows every change of them. */
export function useCourseList({ own, ...options }: Options) {
  const institution = useInstitution()
  const list = usePagedList<CourseRecord>({
    ...options,
    // In somebody else's list the roles may not be the reader's.
    kind: own ? 'course' : undefined,
    offlineKey: own ? 'courseList' : undefined,
  })
  useMerge(list, observables.getCourseObservables, {
    mine: ({ delete: gone }) => own || !gone,
    record: ({ course }) => course,
    unknown: (course) => (own && !isOthersCourse(course, user, institution) ? 'top' : 'ignore'),
  })
  return list
}
