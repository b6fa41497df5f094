import type { AllParams } from '@/root/params'

type Visit<Params> = [who: string, params?: Params]
type Visits<Table> = { [Name in keyof Table]: Visit<Table[Name]> }

/** A record that stands in the sandbox when the page opens: of a list its first, of `path#name` that part. */
export class Read {
  constructor(
    readonly path: string,
    readonly body?: object,
  ) {}
}
const read = <T>(path: string, body?: object) => new Read(path, body) as T

const visitor = ''
const student = 'aarav.kapoor'
const tutor = 'arjun.menon'
const office = 'daniel.fernandes'
const owner = 'meera.krishnan'

const classes = 'classroom-service/v1'
const school = 'settings-service/v1/enterprise/GREENRIDGE'
const classroom = `${classes}/classroom/501`
const course = `${classes}/course/401`
const python = `${classes}/course/408`
const test = `${classroom}/questionaires/1/1?status=publish`
const result = `${classes}/regular-exam/result/all`
const section = `${classes}/batch/421/clg_classroom/0/1`
const session = `${classroom}/broadcast/report/0/1`
const day = (past: number) => new Date(Date.now() - past * 86_400_000).toISOString().slice(0, 10)
const lately = { startDate: day(60), endDate: day(0) }
const subscriber = `${course}/followers/0/1`
const december = { selectedMonth: 'December', selectedYear: '2026', attendanceType: 0 as const }
const halfYear = {
  selectedStartDate: '2026-07-01',
  selectedEndDate: '2026-12-31',
  attendanceType: 0 as const,
}
const file = 'http://localhost:4000/files/board.jpg'
const film = { uri: file, name: 'lesson.mp4', type: 'video/mp4', size: 69293 }

/** Every page with somebody who may open it: a new one stands here, or the project doesn't compile. */
export const pages: Visits<AllParams> = {
  // Viewers
  PdfFileViewer: [tutor, { title: 'worksheet.pdf', path: 'http://localhost:4000/files/worksheet.pdf' }],
  MusicPlayer: [tutor, { title: 'A song', uri: 'http://localhost:4000/files/song.mp3' }],
  PhotoViewer: [tutor, { document: file }],
  VideoPlayerPage: [tutor, { videoUri: 'http://localhost:4000/files/lesson.mp4', pictureInPicture: false }],
  CameraScreen: [tutor, { from: 'message', classroomId: 501 }],
  MediaPage: [tutor, { path: file, classroomId: 501, size: 25293, type: 'photo' }],
  CropPhoto: [
    tutor,
    {
      photo: { path: file, name: 'board.jpg', width: 320, height: 240, mime: 'image/jpeg' },
      crop: { width: 100, height: 100 },
      ask: '1',
    },
  ],
  MathKeyboard: [tutor],

  // Before signing in
  StartPage: [visitor],
  LoginPage: [visitor],
  PhoneLogin: [visitor],
  Signup: [visitor, { signUpMode: 'email' }],
  ForgotPassword: [visitor],
  ChooseAccount: [
    visitor,
    {
      parentData: read('user-service/public/v1/enterprise/GREENRIDGE/login/email', {
        username: 'rohan.kapoor@greenridge.example',
        password: 'sandbox1',
      }),
    },
  ],

  // Account
  Security: [student, { type: 'email' }],
  Settings: [tutor],
  DeleteAccount: [student],
  EditProfile: [tutor],
  PrivacyPolicy: [tutor],

  // Home
  Drawer: [tutor],
  JoinCourse: [tutor],
  SearchClassroom: [tutor],
  PinnedSinglePageClassroom: [tutor],
  PinnedSinglePageCourse: [tutor],
  CoursesAndClassrooms: [student, { userId: 108, isMyprofile: true }],
  Explore: [student],
  Notifications: [tutor],
  PersonalChats: [tutor],
  ChatSingleView: [tutor, { chatID: 801, userInfo: { id: 107, firstName: 'Rohan', lastName: 'Kapoor' } }],

  // Classrooms
  Classroom: [tutor, { classroom: 501 }],
  ClassroomInfo: [student, { classroom: 502 }],
  ManageTutor: [owner, { classroom: read(classroom) }],
  AddCourseStudents: [owner, { courseID: 401, maxAllowedStudents: 50 }],
  AddStudents: [owner, { classroomID: 513, courseID: 401 }],
  AddTutors: [owner, { classroom: read(classroom) }],
  AddTutorClgCourse: [owner, { classroomId: read(`${classes}/batch/clg_classroom/731/course/0/1#id`) }],
  AddTutorReviewRating: [student, { classroomId: 502, canShowTutorsListPageOnBack: true }],
  RateAndReviewTutor: [
    student,
    { tutor: read(`${classes}/classroom/502/tutors/all`), canShowTutorsListPageOnBack: true },
  ],
  StudentPartcipation: [tutor, { classroomID: 501, classroomRole: 'BROADCASTER' }],
  ParticipationSingleView: [
    tutor,
    { classroomRole: 'BROADCASTER', title: 'Answered every question', date: 'Today' },
  ],

  // Attendance
  ClassroomAttendance: [owner, { classroomID: 501 }],
  AddClassAttendance: [owner, { classroomID: 513, classroomName: 'Olympiad circle' }],
  AbsentStudents: [tutor, { students: [read(`${classroom}/followers`)] }],
  AttendanceSingle: [
    tutor,
    {
      attendanceReport: read(session, lately),
      duration: '1 hour',
      classroom: read(classroom),
      showPaymentInfo: false,
      canShow: true,
    },
  ],
  AttendanceParticipants: [tutor, { attendanceReport: read(session, lately) }],
  AttendanceAbsentees: [tutor, { attendanceReport: read(session, lately) }],
  MonthlyAttendanceAdminSingleView: [
    tutor,
    {
      ...december,
      attendanceReport: read(`${classroom}/attendance/semester`, lately),
      classroom: read(classroom),
    },
  ],
  SemesterAdminAttendenceSingleView: [
    tutor,
    {
      ...halfYear,
      attendanceReport: read(`${classroom}/attendance/semester`, lately),
      classroom: read(classroom),
    },
  ],

  // Live classes
  LiveClassReport: [owner, { organizationId: 201 }],
  ClassReportSingle: [
    owner,
    {
      item: read(`${classes}/enterprise/GREENRIDGE/broadcast/report/0/1?organizationID=201`, lately),
      participants: [],
      duration: '1 hour',
    },
  ],

  // Resources
  UploadResources: [tutor, { classroomId: 513, document: film }],
  UploadWebsiteLink: [owner, { classroomId: 513 }],
  UploadYoutubeLink: [tutor, { classroomId: 513 }],
  PlayYoutubeVideo: [tutor, { originalFile: 'http://localhost:4000/videos/watch?v=abc' }],
  MoveToFoldersList: [
    tutor,
    { document: read(`${classroom}/resources/0/1`), classroomId: 501, fromCourse: false },
  ],
  CourseFileImport: [office, { classroomId: 513 }],
  Downloads: [tutor],
  DownloadedResources: [
    tutor,
    { data: { classroom: { id: 513, name: 'Olympiad circle', icon: null }, resources: [] } },
  ],
  StorageSettings: [tutor],
  QuestionBank: [tutor],
  UniversityCourses: [tutor, { university: { id: 1, name: 'Central Board of Secondary Education' } }],
  UniversityCoursesSubject: [tutor, { course: { id: 1, name: 'Class X' } }],

  // Assessments
  CreateAssessment: [tutor, { classroom: read(classroom) }],
  PreviousAssessments: [tutor, { ask: '1' }],
  PreviousCourseAssessments: [office, { ask: '1' }],
  CourseAssessments: [office, { courseID: 407, courseName: 'Chemistry in 30 Evenings', ask: '1' }],
  ImportQuestionHelp: [tutor],
  CreateRecordedCourseAssessment: [office, { courseId: 407, lpID: 4070, isFromContentsPage: true }],
  AssessmentParticipants: [tutor, { assessment: read(test), classroom: read(classroom) }],
  AssessmentQuestions: [
    tutor,
    { assessment: read(test), isClassroomAssessment: true, classroom: read(classroom) },
  ],
  AssessmentParticipantAnswers: [
    tutor,
    {
      assessment: read(test),
      participant: read(`${classes}/users/104/channel/501/questionaire/50101/participants/0/1`),
      userResult: false,
      isClassroomAssessment: true,
      isAdmin: true,
    },
  ],
  ParticipateAssessment: [
    student,
    {
      assessment: read(`${classroom}/questionaires/students/0/1`),
      isClassroomAssessment: true,
      classroom: read(classroom),
    },
  ],
  ManageOfflineMarks: [tutor, { assessment: read(test), classroom: read(classroom) }],
  AssessmentMediaPage: [student, { path: file, size: 25293 }],

  // Assignments
  CreateAssignment: [tutor, { classroomId: 513 }],
  AssignSelectStudent: [tutor, { classroomID: 513, chosen: [], ask: '1' }],
  AssignmentAdminView: [
    tutor,
    { assignmentID: 40001, classroomRole: 'BROADCASTER', classroomID: 501, createPage: false },
  ],
  AssignmentUserView: [student, { assignmentID: 40001, classroomRole: 'FOLLOWER', classroomID: 501 }],
  EvaluateAssignment: [
    tutor,
    { student: read(`${classes}/assignments/40001/students/0/1`), assignmentID: 40001, classroomID: 501 },
  ],
  AssignmentMediaPage: [student, { path: file, size: 25293 }],

  // Courses
  CourseAttendance: [owner, { courseID: 401 }],
  CourseMonthlyAttendanceAdminSingleView: [
    owner,
    {
      ...december,
      attendanceReport: read(`${classroom}/attendance/semester`, lately),
      course: read(course),
      attendanceSection: 0,
    },
  ],
  CourseSemesterAttendanceAdminSingleView: [
    owner,
    {
      ...halfYear,
      attendanceReport: read(`${classroom}/attendance/semester`, lately),
      course: read(course),
      attendanceSection: 0,
    },
  ],
  Course: [student, { course: 401 }],
  CourseInfo: [student, { course: 401 }],
  DemoRequest: [student, { course: read(course) }],
  EnquiryRemarks: [
    owner,
    { enquiry: read(`${classes}/course/405/enquiry/0/1`), time: 'Today', courseRole: 'ADMIN' },
  ],
  Reviews: [student, { courseId: 401 }],
  AddCourseReview: [student, { courseId: 401, isRecordedCourse: false }],
  FAQ: [owner, { courseId: 401 }],
  AddCouponCode: [owner, { courseId: 401 }],
  AddEditCouponCode: [owner, { courseId: 401 }],
  CouponClaimedUsers: [owner, { courseId: 401, coupon: read(`${course}/coupon-code`) }],
  AddLearningPath: [office, { courseId: 407, learningPathId: 4070, isFromContentsPage: true }],
  AddLearningPathVideo: [
    office,
    { courseId: 408, learningPathID: 4081, videoID: 4084, isFromContentsPage: true, isForEdit: true },
  ],
  AddLearningPathYoutubeVideo: [
    office,
    { courseId: 408, learningPathID: 4081, videoID: 4084, isFromContentsPage: true },
  ],
  AddLearningPathResource: [
    office,
    { courseId: 408, learningPath: read(`${python}#learningPath`), isFromContentsPage: true },
  ],
  PreviewLearningPathContents: [
    office,
    {
      courseId: 408,
      learningPath: read(`${python}#learningPath`),
      isFromContentsPage: true,
      isFromModulePaymentScreen: false,
    },
  ],
  ContentVideoPlayer: [office, { content: read(`${python}#learningPath.contents.0`) }],
  CreateCourse: [owner],
  CreateEnterpriseClassroom: [owner, { classroomID: null, selectedCourse: null }],
  SelectStudents: [owner, { courseId: 401, chosen: [], ask: '1' }],
  SelectTutors: [owner, { courseId: 401, chosen: [], ask: '1' }],

  // Payments
  PaymentDueDetails: [student],
  StripePayment: [
    'sara.thomas',
    {
      fee: read('classroom-service/v3/course/405/payments/fee/calculate', {}),
      course: read(`${classes}/course/405`),
    },
  ],
  PurchaseEntireCourse: ['sara.thomas', { courseId: 405 }],
  PurchaseModule: ['anaya.kapoor', { courseId: 408 }],
  TestStripe: [student],
  AddChangePlan: [owner, { courseId: 401, subscriber: read(subscriber), isForEdit: true }],
  AddFeeReceived: [owner, { subscriber: read(subscriber), course: read(course) }],
  AddModuleWisePaymentPlan: [
    office,
    {
      learningPathMap: { id: 4080, name: '', price: 0, currency: 'INR', lPids: [] },
      courseName: 'Python from Scratch',
      courseId: 408,
      isFromContentsPage: true,
      learningPath: read(`${python}#learningPath`),
      showCurrencyPicker: true,
      isUpdatingOnlyFees: true,
    },
  ],
  Certificate: [
    owner,
    {
      subscriber: read(subscriber),
      courseId: 401,
      courseName: '10th Grade Mathematics',
      courseRole: 'ADMIN',
    },
  ],
  GenerateCertificate: [
    owner,
    { subscriber: read(subscriber), courseId: 401, courseName: '10th Grade Mathematics' },
  ],
  CoursePaymentDetails: [owner, { subscriber: read(subscriber), userId: 108, courseId: 401 }],
  RecordedCourseStudentProgress: [office, { subscriber: read(`${python}/followers/0/1`), courseId: 408 }],
  Payments: [student],
  AllPayments: [owner],
  AddPaymentMethod: ['ishaan.verma', { type: 0 }],
  AddBankAccount: [owner, { isForEdit: false, screenName: 'payments' }],
  Subscriptions: ['rohan.kapoor'],
  SubscriptionDetails: ['rohan.kapoor', { subscriptionId: 8801 }],

  // Timetables
  Schedule: [owner, { classroomID: 513 }],
  CreateSchedule: [owner, { classroomID: 513 }],
  Calendar: [owner],
  AcademicEventsAndSchedules: [
    tutor,
    { req: { day: 5, month: 1, year: 2027 }, isHoliday: false, isCurrentDay: false },
  ],
  TutorLeaveAnnounce: [tutor, { date: '2027-01-05', day: 5 }],
  SubstituteTechers: [tutor, { date: '2027-01-05', scheduleID: 60008, subject: 'Fractions' }],
  ClassroomLessonPlan: [tutor, { classroomID: 513 }],
  ModuleTopicView: [
    tutor,
    {
      topicID: 70201,
      module: { id: 7020, name: 'Triangles' },
      classroomRole: 'BROADCASTER',
      classroomID: 513,
    },
  ],

  // The institution
  ManageTeam: [office],
  Organizations: [owner],
  CreateOrganization: [owner],
  OrganizationInfo: [owner, { organizationId: 201 }],
  OrganizationCourses: [owner, { id: 201 }],
  OrgManageTeam: [owner, { id: 201 }],
  OrganizationPayments: [owner, { organizationId: 201 }],
  StudentPayments: [owner, { organizationId: 201 }],
  TutorRegister: [office],
  TutorDetails: [office, { tutor: read(`${school}/tutor/register/0/1`) }],
  NoticeBoard: [tutor],
  CreateAnnouncement: [owner],
  Complaints: [student],
  ComplaintSingleView: [
    office,
    { complaint: read(`${school}/complaints/admin/0/0/1`), resolveComplaint: true },
  ],
  RegisterComplaint: [student],
  ComplaintReply: [office, { complaintID: 9501 }],
  ApiLoaderQuestionBank: [owner],
  ManageStudents: [owner],
  StudentDetails: [office, { student: read(`${school}/students/all/0/1`) }],
  AddStudentForm: [owner],

  // Colleges
  Institution: [owner],
  Departments: [owner],
  DepartmentSingleView: [owner, { departmentId: 701 }],
  Programs: [owner, { departmentId: 701 }],
  ProgramSingleView: [owner, { programId: 711 }],
  ClgClassroom: [owner, { clgClassroom: read(section) }],
  CreateClgClassroom: [owner, { batchId: 421 }],
  CreateClassroomSelectStudents: [owner, { batchId: 421, chosen: [], ask: '1' }],
  AddClgCourse: [owner, { clgClassroom: read(section) }],
  AddStudentsClgClassroom: [owner, { collegeClassroomID: 731 }],

  // Profiles
  UserProfile: [tutor],
  UserProfilePublicView: [tutor, { user: 108 }],
  AboutForMyProfile: ['ishaan.verma', { canEditProfile: true }],
  AddPhone: ['ishaan.verma'],
  AddEmail: ['ishaan.verma'],
  AddAddress: ['ishaan.verma'],
  Education: ['ishaan.verma', { canEditProfile: true }],
  AddEducation: ['ishaan.verma'],
  CreateCollege: [
    'ishaan.verma',
    {
      data: {
        school: 'Riverside',
        schoolID: 0,
        course: 'Pottery',
        board: 'State Board',
        sDate: '2020-06-01',
        tDate: '',
      },
    },
  ],
  Work: [tutor, { canEditProfile: true }],
  AddWork: [tutor],
  AutoComplete: ['ishaan.verma', { page: 'country', ask: '1' }],
  ContactDetails: [tutor, { userId: 108 }],
  EducationForPublicView: [tutor, { userId: 108 }],
  WorkForPublicView: [tutor, { userId: 105 }],
  Certifications: [student, { userId: 108, isMyprofile: true, canEditProfile: true }],
  ExamResults: [student, { userId: 108, isMyprofile: true, formCourse: false }],
  TermExam: [student, { userId: 108, isMyprofile: true, formCourse: false }],
  TermExamSingleView: [student, { examID: read(`${result}#id`), examName: 'Term 1' }],
  ClassroomSingleView: [student, { classroom: read(classroom), isMyprofile: true, userId: 108 }],
  AcademicHealthCourses: [student, { screenName: 'profile', userId: 108 }],
  AcademicHealth: [student, { screenName: 'profile', userId: 108, courseId: 401 }],
  Notes: [tutor, { userId: 108, isMyprofile: false }],
  ParentDetails: [student, { userId: 108, isMyprofile: true }],
  TutorReviews: [tutor, { userId: 104, isMyprofile: true }],
}
