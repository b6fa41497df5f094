import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { CoursesRoutes } from './params'

export const coursesRoutes = defineRoutes<CoursesRoutes>({
  CourseAttendance: notBuilt,
  CourseMonthlyAttendanceAdminSingleView: notBuilt,
  CourseSemesterAttendanceAdminSingleView: notBuilt,
  Course: notBuilt,
  CourseInfo: notBuilt,
  DemoRequest: notBuilt,
  EnquiryRemarks: notBuilt,
  Reviews: notBuilt,
  AddCourseReview: notBuilt,
  FAQ: notBuilt,
  AddCouponCode: notBuilt,
  AddEditCouponCode: notBuilt,
  CouponClaimedUsers: notBuilt,
  AddLearningPath: notBuilt,
  AddLearningPathVideo: notBuilt,
  AddLearningPathYoutubeVideo: notBuilt,
  AddLearningPathResource: notBuilt,
  PreviewLearningPathContents: notBuilt,
  ContentVideoPlayer: notBuilt,
  CreateCourse: notBuilt,
  CreateEnterpriseClassroom: notBuilt,
  SelectStudents: notBuilt,
  SelectTutors: notBuilt,
})
