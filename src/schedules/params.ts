/*
 * Declares which parameters each schedule screen takes when it is opened; undefined marks one that
 * takes none.
 */
import type { ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'

export type SchedulesRoutes = {
  Schedule: { classroomID: Id; classroomName?: string }
  CreateSchedule: { classroomID: Id }
  Calendar: undefined
  AcademicEventsAndSchedules: {
    req: { day: number; month: number; year: number }
    isHoliday: boolean
    isCurrentDay: boolean
  }
  TutorLeaveAnnounce: { isForEdit?: boolean; date: string; day: number }
  SubstituteTechers: { date: string; scheduleID: Id; subject: string }
  ClassroomLessonPlan: { classroomID: Id }
  ModuleTopicView: {
    topicID: Id
    /**
     * The name comes along so that the screen has a title before the plan is loaded.
     */
    module: { id: Id; name: string }
    classroomRole: ClassroomRoleName
    classroomID: Id
  }
}
