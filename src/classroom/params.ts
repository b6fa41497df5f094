import type { ClassroomRecord, ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { ClassroomTutorRecord } from '@/records/tutorReview'
import type { UserRecord } from '@/records/user'

type Loose = Record<string, unknown>

export type ClassroomRoutes = {
  Classroom: { classroom: Id; notificationAction?: string; fromPage?: string }
  ClassroomInfo: { classroom: Id }
  ManageTutor: { classroom: ClassroomRecord }
  AddCourseStudents: { courseID: Id; maxAllowedStudents: number }
  AddStudents: { classroomID: Id; courseID?: Id; collegeClassroomID?: Id }
  AddTutors: { classroom: ClassroomRecord }
  AddTutorClgCourse: { classroomId: Id }
  AddTutorReviewRating: { classroomId: Id; canShowTutorsListPageOnBack: boolean }
  RateAndReviewTutor: { tutor: ClassroomTutorRecord; canShowTutorsListPageOnBack: boolean }
  StudentPartcipation: { classroomID: Id; classroomRole: ClassroomRoleName }
  ParticipationSingleView: { classroomRole: ClassroomRoleName; title: string; date: string }
  ClassroomAttendance: { classroomID: Id; classroomName?: string }
  AddClassAttendance: { classroomID: Id; classroomName?: string }
  AbsentStudents: { students: UserRecord[] }
  AttendanceSingle: {
    attendanceReport: Loose
    participants: Loose
    duration: number
    classroom: ClassroomRecord
    showPaymentInfo: boolean
    canShow: boolean
  }
  AttendanceParticipants: { attendanceReport: Loose; classroom?: ClassroomRecord; isTabScreen?: boolean }
  AttendanceAbsentees: {} | undefined
  MonthlyAttendanceAdminSingleView: {
    attendanceReport: Loose
    selectedMonth: number
    selectedYear: number
    classroom: ClassroomRecord
    attendanceType: string
  }
  SemesterAdminAttendenceSingleView: {
    attendanceReport: Loose
    selectedStartDate: string
    selectedEndDate: string
    classroom: ClassroomRecord
    attendanceType: string
  }
}
