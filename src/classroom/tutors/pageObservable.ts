import { pair } from '@/core/hubs/hub'
import type { Id } from '@/records/common'
import type { TutorRecord } from '@/records/people'

/** Tutors who were added to a classroom or removed from it. */
export const pageObservable = pair<{ classroomID: Id; user: TutorRecord; delete: boolean }>()(
  'getManageTutorObservable',
  'triggerManageTutorObservable',
)
