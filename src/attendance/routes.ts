/*
 * Ties each attendance route to the component that draws it. The components come through dynamic
 * imports, so a page's module is asked for when its `load` is called and not when this table is
 * read.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { AttendanceRoutes } from './params'

/**
 * Shared by the month and the range view, whose params differ only in how they give the period.
 */
const studentAttendance = () => import('./StudentAttendance').then((m) => m.StudentAttendance)

export const attendanceRoutes = defineRoutes<AttendanceRoutes>({
  ClassroomAttendance: { load: () => import('./ClassroomAttendance').then((m) => m.ClassroomAttendance) },
  AddClassAttendance: {
    load: () => import('./entry/AddClassAttendance').then((m) => m.AddClassAttendance),
    header: 'hidden',
  },
  AbsentStudents: { load: () => import('./entry/AbsentStudents').then((m) => m.AbsentStudents) },
  AttendanceSingle: { load: () => import('./sessions/AttendanceSingle').then((m) => m.AttendanceSingle) },
  AttendanceParticipants: {
    load: () => import('./sessions/Participants').then((m) => m.AttendanceParticipants),
  },
  AttendanceAbsentees: { load: () => import('./sessions/Absentees').then((m) => m.AttendanceAbsentees) },
  MonthlyAttendanceAdminSingleView: { load: studentAttendance },
  SemesterAdminAttendenceSingleView: { load: studentAttendance },
})
