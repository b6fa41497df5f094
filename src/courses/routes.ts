/*
 * Registers the screens for courses under their route names, with the parameters typed by
 * `CoursesRoutes`. Each entry has a loader that imports the screen's module on demand and picks
 * its named export; some also hide the header or say what makes two visits the same. Other code
 * navigates by these names, as `RateButton` does with 'AddCourseReview', so a renamed key has to
 * change there, too.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { CoursesRoutes } from './params'

/**
 * The imports stay inside functions so that a screen's module is not run before its loader is
 * called; a static import would pull them all in with this table. The paths are written out in
 * full because a bundler has to find them at build time.
 */
export const coursesRoutes = defineRoutes<CoursesRoutes>({
  CourseAttendance: {
    load: () => import('./attendance/CourseAttendance').then((m) => m.CourseAttendance),
  },
  CourseMonthlyAttendanceAdminSingleView: {
    // The monthly and the semester route open the same component, so a change to it shows in both.
    load: () => import('./attendance/CourseStudentAttendance').then((m) => m.CourseStudentAttendance),
  },
  CourseSemesterAttendanceAdminSingleView: {
    load: () => import('./attendance/CourseStudentAttendance').then((m) => m.CourseStudentAttendance),
  },
  Course: {
    load: () => import('./Course').then((m) => m.Course),
    header: 'hidden',
    // `course` wins and `courseUName` only fills in when it is null or undefined. As text, 12 and
    // '12' are the same identity, but one course opened once by each parameter has two.
    identity: ({ course, courseUName }) => String(course ?? courseUName),
  },
  CourseInfo: {
    load: () => import('./info/CourseInfo').then((m) => m.CourseInfo),
    header: 'hidden',
    identity: ({ course, courseUName }) => String(course ?? courseUName),
  },
  DemoRequest: {
    load: () => import('./enquiries/DemoRequest').then((m) => m.DemoRequest),
    header: 'hidden',
  },
  EnquiryRemarks: {
    load: () => import('./enquiries/EnquiryRemarks').then((m) => m.EnquiryRemarks),
    header: 'hidden',
  },
  Reviews: {
    // The screen draws a `Header` of its own, and a second one would stand above it.
    load: () => import('./reviews/Reviews').then((m) => m.Reviews),
    header: 'hidden',
  },
  AddCourseReview: {
    // A round back button inside the screen replaces the header and does not close the screen
    // while a review is being sent.
    load: () => import('./reviews/AddCourseReview').then((m) => m.AddCourseReview),
    header: 'hidden',
  },
  FAQ: {
    load: () => import('./faq/FAQ').then((m) => m.FAQ),
  },
  AddCouponCode: {
    load: () => import('./coupons/AddCouponCode').then((m) => m.AddCouponCode),
  },
  AddEditCouponCode: {
    load: () => import('./coupons/AddEditCouponCode').then((m) => m.AddEditCouponCode),
  },
  CouponClaimedUsers: {
    load: () => import('./coupons/CouponClaimedUsers').then((m) => m.CouponClaimedUsers),
  },
  AddLearningPath: {
    load: () => import('./path/AddLearningPath').then((m) => m.AddLearningPath),
    header: 'hidden',
  },
  AddLearningPathVideo: {
    load: () => import('./path/AddLearningPathVideo').then((m) => m.AddLearningPathVideo),
  },
  AddLearningPathYoutubeVideo: {
    load: () => import('./path/AddLearningPathYoutubeVideo').then((m) => m.AddLearningPathYoutubeVideo),
  },
  AddLearningPathResource: {
    load: () => import('./path/AddLearningPathResource').then((m) => m.AddLearningPathResource),
  },
  PreviewLearningPathContents: {
    load: () => import('./path/PreviewLearningPathContents').then((m) => m.PreviewLearningPathContents),
  },
  ContentVideoPlayer: {
    load: () => import('./player/ContentVideoPlayer').then((m) => m.ContentVideoPlayer),
    header: 'hidden',
  },
  CreateCourse: {
    load: () => import('./create/CreateCourse').then((m) => m.CreateCourse),
  },
  CreateEnterpriseClassroom: {
    load: () => import('./create/CreateEnterpriseClassroom').then((m) => m.CreateEnterpriseClassroom),
  },
  SelectStudents: { load: () => import('./create/SelectStudents').then((m) => m.SelectStudents) },
  SelectTutors: { load: () => import('./create/SelectTutors').then((m) => m.SelectTutors) },
})
