import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { ClassroomRoutes } from './params'

export const classroomRoutes = defineRoutes<ClassroomRoutes>({
  Classroom: { load: () => import('./Classroom').then((m) => m.Classroom), header: 'hidden' },
  ClassroomInfo: notBuilt,
  ManageTutor: notBuilt,
  AddCourseStudents: notBuilt,
  AddStudents: notBuilt,
  AddTutors: notBuilt,
  AddTutorClgCourse: notBuilt,
  AddTutorReviewRating: notBuilt,
  RateAndReviewTutor: notBuilt,
  StudentPartcipation: notBuilt,
  ParticipationSingleView: notBuilt,
  ClassroomAttendance: notBuilt,
  AddClassAttendance: notBuilt,
  AbsentStudents: notBuilt,
  AttendanceSingle: notBuilt,
  AttendanceParticipants: notBuilt,
  AttendanceAbsentees: notBuilt,
  MonthlyAttendanceAdminSingleView: notBuilt,
  SemesterAdminAttendenceSingleView: notBuilt,
})
