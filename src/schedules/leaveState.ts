import type { ScheduleRecord } from '@/records/work'

/** What a tutor's leave does to a class on its day. */
export const leaveState = ({
  tutorOnLeaveToday,
  substituteTutorExist,
}: ScheduleRecord): 'held' | 'replaced' | 'suspended' =>
  !tutorOnLeaveToday ? 'held' : substituteTutorExist ? 'replaced' : 'suspended'
