/*
 * Declares what each screen around courses must be given when it is opened. Callers and screens
 * share these types, so a changed field shows up as a type error on both sides.
 */
import type { AttendanceEntryRecord } from '@/records/attendance'
import type { ProgramRecord } from '@/records/college'
import type { Id, PickedFileRecord } from '@/records/common'
import type { CouponRecord } from '@/records/coupon'
import type { CourseRecord, CourseRoleName, CourseSubscriberRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import type { CoursePersonRecord } from '@/records/people'
import type { CourseEnquiryRecord } from '@/records/work'

/**
 * This has to stay a type alias: unlike an interface, an alias can be assigned to an index
 * signature, which navigation libraries commonly ask of their route maps.
 */
export type CoursesRoutes = {
  CourseAttendance: { courseID: Id }
  CourseMonthlyAttendanceAdminSingleView: {
    attendanceReport: AttendanceEntryRecord
    /** "March" */
    selectedMonth: string
    /**
     * Years travel as text, like the month.
     */
    selectedYear: string
    course: CourseRecord
    classroomID?: Id
    /** 0 counts days, 1 class sessions. */
    attendanceType: 0 | 1
    /** 0 for a student of a classroom, 1 for a classroom of a student. */
    attendanceSection: 0 | 1
  }
  CourseSemesterAttendanceAdminSingleView: {
    attendanceReport: AttendanceEntryRecord
    /** "yyyy-MM-dd", as the end. */
    selectedStartDate: string
    selectedEndDate: string
    course: CourseRecord
    classroomID?: Id
    attendanceType: 0 | 1
    attendanceSection: 0 | 1
  }
  /**
   * The course can be named by its id or by its uName. Both are optional, so the type doesn't
   * ensure that either is there.
   */
  Course: { course?: Id; courseUName?: string; notificationAction?: string; programId?: Id }
  CourseInfo: { course?: Id; courseUName?: string; targetPage?: string }
  DemoRequest: { course: CourseRecord }
  EnquiryRemarks: { enquiry: CourseEnquiryRecord; time: string; courseRole: CourseRoleName }
  Reviews: { courseId: Id }
  AddCourseReview: { courseId: Id; isRecordedCourse: boolean }
  FAQ: { courseId: Id }
  AddCouponCode: { courseId: Id }
  AddEditCouponCode: { courseId: Id; couponId?: Id }
  CouponClaimedUsers: { courseId: Id; coupon: CouponRecord }
  /**
   * isFromContentsPage runs through the editor's screens and must be passed on unchanged: true
   * means the published course, false its draft, and the two are read and written at different
   * addresses.
   */
  AddLearningPath: { courseId: Id; isFromContentsPage: boolean; learningPathId?: Id }
  AddLearningPathVideo: {
    courseId: Id
    /** The module that holds the video. */
    learningPathID: Id
    /**
     * The lesson to which the film belongs; it is sent along with the upload.
     */
    videoID: Id
    isFromContentsPage: boolean
    /** The film that was picked for an item without one. */
    document?: PickedFileRecord
    /** It has its film already. */
    isForEdit?: boolean
  }
  AddLearningPathYoutubeVideo: {
    courseId: Id
    learningPathID: Id
    videoID: Id
    isFromContentsPage: boolean
    isForEdit?: boolean
  }
  AddLearningPathResource: {
    courseId: Id
    /**
     * The whole module is passed here, where the video screens take only its id.
     */
    learningPath: LearningPathItemRecord
    isFromContentsPage: boolean
  }
  PreviewLearningPathContents: {
    courseId: Id
    isFromContentsPage: boolean
    /** The module that the editor shows. */
    learningPath: LearningPathItemRecord
    isFromModulePaymentScreen: boolean
  }
  ContentVideoPlayer: { content: LearningPathItemRecord }
  /**
   * With undefined allowed, this screen can be opened without any parameters.
   */
  CreateCourse:
    | {
        courseId?: Id
        loadCourseData?: boolean
        program?: ProgramRecord
        programId?: Id
        organizationID?: Id
        editCourseInfoOnly?: boolean
      }
    | undefined
  /**
   * Both fields must be given, though they may be null. The course's classroom tab passes a null
   * classroomID to create one.
   */
  CreateEnterpriseClassroom: { classroomID: Id | null; selectedCourse: CourseRecord | null }
  /**
   * The chosen people are readonly, so a picker has to build a new list instead of changing its
   * caller's.
   */
  SelectStudents: { courseId: Id; chosen: readonly CourseSubscriberRecord[]; ask: string }
  SelectTutors: { courseId: Id; chosen: readonly CoursePersonRecord[]; ask: string }
}
