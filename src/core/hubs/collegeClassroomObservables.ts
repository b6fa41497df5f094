import type { ClgClassroomRecord } from '@/records/college'
import type { Id } from '@/records/common'
import type { PersonRecord } from '@/records/people'
import { pair } from './hub'

/** The events of the college-classroom pages. */
export const apiLoaderObservables = {
  ...pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable'),
  ...pair<{ batchID?: Id; classroom: ClgClassroomRecord; delete?: boolean }>()(
    'getClgClassroomObservable',
    'triggerClgClassroomObservable',
  ),
  ...pair<{ classroomID: Id; student: PersonRecord; delete?: boolean }>()(
    'getClgClassroomStudentsObservable',
    'triggerClgClassroomStudentsObservable',
  ),
}
