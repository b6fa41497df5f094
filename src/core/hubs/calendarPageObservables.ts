import type { TutorLeaveRecord } from '@/records/calendar'
import type { Id } from '@/records/common'
import type { BroadcasterRecord } from '@/records/people'
import { pair } from './hub'

export const calendarPageObservables = {
  /** The user's own leave on a day, "2026-03-01", as it now stands; none once it is cancelled. */
  ...pair<{ date: string; leave: TutorLeaveRecord | null }>()(
    'getLeaveAnnouncementObservable',
    'triggerLeaveAnnouncementObservable',
  ),
  /** Who was chosen to take a class of a tutor on leave. */
  ...pair<{ scheduleID: Id; substitute: BroadcasterRecord; subject: string }>()(
    'getSubstituteTeacherObservable',
    'triggerSubstituteTeacherObservable',
  ),
}
