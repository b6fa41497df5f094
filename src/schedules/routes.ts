/*
 * Ties each route name of SchedulesRoutes to a function that imports its screen on demand, plus a
 * title or a hidden header for some. A screen's code is thus asked for when its load function is
 * called, not when this table is read.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { SchedulesRoutes } from './params'

export const schedulesRoutes = defineRoutes<SchedulesRoutes>({
  Schedule: { load: () => import('./timetable/ManageSchedule').then((m) => m.ManageSchedule) },
  CreateSchedule: { load: () => import('./timetable/CreateSchedule').then((m) => m.CreateSchedule) },
  Calendar: { load: () => import('./calendar/Calendar').then((m) => m.Calendar), header: 'hidden' },
  AcademicEventsAndSchedules: {
    // The import yields the whole module, so the named component is picked out of it; renaming
    // that export has to be followed here.
    load: () => import('./day/AcademicEventsAndSchedules').then((m) => m.AcademicEventsAndSchedules),
    title: 'Events',
  },
  TutorLeaveAnnounce: { load: () => import('./leave/TutorLeaveAnnounce').then((m) => m.TutorLeaveAnnounce) },
  SubstituteTechers: { load: () => import('./leave/SubstituteTechers').then((m) => m.SubstituteTechers) },
  ClassroomLessonPlan: {
    load: () => import('./lessonPlan/ClassroomLessonPlan').then((m) => m.ClassroomLessonPlan),
  },
  ModuleTopicView: { load: () => import('./lessonPlan/ModuleTopicView').then((m) => m.ModuleTopicView) },
})
