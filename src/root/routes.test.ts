import { signedInRoutes } from './routes'

/** Links, pushes and every page reach the others by these names. */
const names = `
  Drawer UserProfile Classroom JoinCourse ClassroomInfo ManageTutor AssessmentParticipants
  AssessmentQuestions AssessmentParticipantAnswers ParticipateAssessment CreateAssessment UploadResources
  Security AddPhone AddEmail UserProfilePublicView Payments AddBankAccount AddEducation AutoComplete
  AddAddress AddWork CreateCollege ClassroomAttendance AttendanceSingle SearchClassroom EditProfile
  Reviews Schedule CreateSchedule Calendar AcademicEventsAndSchedules Settings DeleteAccount
  CropPhoto LiveClassReport ClassReportSingle PaymentDueDetails CreateCourse CreateEnterpriseClassroom Course
  CoursePaymentDetails CourseInfo AddCourseStudents AddStudents AddClassAttendance ManageStudents
  TestStripe ManageTeam StripePayment PdfFileViewer DemoRequest EnquiryRemarks AddChangePlan
  AddFeeReceived Organizations CreateOrganization OrganizationInfo StudentDetails
  PinnedSinglePageClassroom PinnedSinglePageCourse UploadYoutubeLink PlayYoutubeVideo FAQ TutorRegister
  TutorDetails OrganizationPayments StudentPayments AbsentStudents PreviousAssessments ManageOfflineMarks
  ImportQuestionHelp TutorLeaveAnnounce SubstituteTechers NoticeBoard CreateAnnouncement
  AttendanceParticipants AttendanceAbsentees OrganizationCourses OrgManageTeam AddLearningPath
  AddLearningPathVideo AddLearningPathYoutubeVideo AddLearningPathResource ContentVideoPlayer
  RecordedCourseStudentProgress AddModuleWisePaymentPlan PurchaseModule MoveToFoldersList
  MonthlyAttendanceAdminSingleView CourseAttendance CourseMonthlyAttendanceAdminSingleView
  CourseSemesterAttendanceAdminSingleView PurchaseEntireCourse PreviewLearningPathContents MusicPlayer
  PhotoViewer AddCouponCode Downloads AddEditCouponCode CouponClaimedUsers CourseFileImport
  DownloadedResources QuestionBank UniversityCourses ApiLoaderQuestionBank UniversityCoursesSubject
  Complaints ComplaintSingleView RegisterComplaint ComplaintReply AddTutorReviewRating RateAndReviewTutor
  AddCourseReview CameraScreen MediaPage CreateAssignment SelectTutors AssignmentAdminView SelectStudents
  AssignmentUserView EvaluateAssignment AssignSelectStudent AssignmentMediaPage AssessmentMediaPage
  UploadWebsiteLink SemesterAdminAttendenceSingleView VideoPlayerPage Institution Departments
  DepartmentSingleView Programs ProgramSingleView ClgClassroom CreateClgClassroom
  CreateClassroomSelectStudents AddTutorClgCourse AddTutors CreateRecordedCourseAssessment
  PreviousCourseAssessments CourseAssessments Certificate GenerateCertificate MathKeyboard AddStudentForm
  StorageSettings AddStudentsClgClassroom AddPaymentMethod AboutForMyProfile AllPayments
  EducationForPublicView Subscriptions TutorReviews SubscriptionDetails AcademicHealth Notes
  CoursesAndClassrooms Certifications ContactDetails WorkForPublicView Education Work Explore ExamResults
  TermExam TermExamSingleView AddClgCourse Notifications ClassroomSingleView AcademicHealthCourses
  ParentDetails StudentPartcipation PersonalChats ChatSingleView ParticipationSingleView
  ClassroomLessonPlan ModuleTopicView PrivacyPolicy
`

test('the table has every page once, the home first', () => {
  expect(Object.keys(signedInRoutes).toSorted()).toEqual(names.trim().split(/\s+/).toSorted())
  expect(Object.keys(signedInRoutes)[0]).toBe('Drawer')
})

test.each(['Drawer', 'Classroom', 'AssessmentParticipantAnswers', 'SearchClassroom'] as const)(
  '%s has no common header',
  (name) => expect(signedInRoutes[name].header).toBe('hidden'),
)
