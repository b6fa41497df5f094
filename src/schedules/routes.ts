import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { SchedulesRoutes } from './params'

export const schedulesRoutes = defineRoutes<SchedulesRoutes>({
  Schedule: notBuilt,
  CreateSchedule: notBuilt,
  Calendar: notBuilt,
  AcademicEventsAndSchedules: notBuilt,
  TutorLeaveAnnounce: notBuilt,
  SubstituteTechers: notBuilt,
  ClassroomLessonPlan: notBuilt,
  ModuleTopicView: notBuilt,
})
