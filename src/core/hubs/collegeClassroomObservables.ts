import type { ClgClassroomRecord } from '@/records/college'
import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'
import { held, pair } from '@/core/hub'

type StudentChoice = { student: UserRecord; delete?: boolean }

/** The events of the college-classroom pages. */
export const apiLoaderObservables = {
  ...pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable'),
  ...pair<{ batchID?: Id; classroom: ClgClassroomRecord; delete?: boolean }>()(
    'getClgClassroomObservable',
    'triggerClgClassroomObservable',
  ),
  ...pair<{ classroomID: Id; student: UserRecord; delete?: boolean }>()(
    'getClgClassroomStudentsObservable',
    'triggerClgClassroomStudentsObservable',
  ),
  ...held<UserRecord[]>([])(
    'getSelectedStudentsCreateClassroomObservable',
    'triggerSelectedStudentsCreateClassroomObservable',
  ),
  ...held<UserRecord[]>([])(
    'getPreviouslySelectedStudentsCreateClassroomObservable',
    'triggerPreviouslySelectedStudentsCreateClassroomObservable',
  ),
  ...pair<StudentChoice>()(
    'getOnStudentSelectedCreateClassroomObservable',
    'triggerOnStudentSelectedCreateClassroomObservable',
  ),
  ...held<Id[]>([])(
    'getCreateClassroomSelectedStudentsIdsObservable',
    'triggerCreateClassroomSelectedStudentsIdsObservable',
  ),
  ...pair<StudentChoice>()(
    'getSelectedStudentsForAddClgClassStudentsObservable',
    'triggerSelectedStudentsForAddClgClassStudentsObservable',
  ),
}
