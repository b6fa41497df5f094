import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { SchedulesRoutes } from './params'

export const schedulesRoutes = defineRoutes<SchedulesRoutes>({
  Schedule: notBuilt,
  CreateSchedule: notBuilt,
  Calendar: { load: () => import('./calendar/Calendar').then((m) => m.Calendar), header: 'hidden' },
  AcademicEventsAndSchedules: {
    load: () => import('./day/AcademicEventsAndSchedules').then((m) => m.AcademicEventsAndSchedules),
    title: 'Events',
  },
  TutorLeaveAnnounce: notBuilt,
  SubstituteTechers: notBuilt,
  ClassroomLessonPlan: notBuilt,
  ModuleTopicView: notBuilt,
})
