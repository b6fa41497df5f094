/*
 * Says which params the classroom screens take. `routes.ts` hands this type to `defineRoutes`, so
 * a route has to be changed in both places.
 */
import type { ClassroomRecord, ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { ClassroomTutorRecord } from '@/records/tutorReview'

export type ClassroomRoutes = {
  Classroom: { classroom: Id; notificationAction?: string; fromPage?: string }
  ClassroomInfo: { classroom: Id }
  ManageTutor: { classroom: ClassroomRecord }
  AddCourseStudents: { courseID: Id; maxAllowedStudents: number }
  AddStudents: { classroomID: Id; courseID?: Id; collegeClassroomID?: Id }
  AddTutors: { classroom: ClassroomRecord }
  AddTutorClgCourse: { classroomId: Id }
  /**
   * With false, the page of a picked tutor replaces the list; with true, the list stays
   * underneath.
   */
  AddTutorReviewRating: { classroomId: Id; canShowTutorsListPageOnBack: boolean }
  RateAndReviewTutor: { tutor: ClassroomTutorRecord; canShowTutorsListPageOnBack: boolean }
  StudentPartcipation: { classroomID: Id; classroomRole: ClassroomRoleName }
  /**
   * The scores aren't among the params: they come through an observable.
   */
  ParticipationSingleView: { classroomRole: ClassroomRoleName; title: string; date: string }
}
