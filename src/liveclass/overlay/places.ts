/** Pages with a bar of tabs at their foot. */
const bottomTabPages = new Set([
  'Classroom',
  'ClassroomResources',
  'ClassroomMessages',
  'ClassroomAssessments',
  'ClassroomAssignments',
  'ClassroomSubscribers',
  'Course',
  'CourseStudents',
  'ClgClassrooms',
  'CourseClassrooms',
  'CourseResources',
  'CoursePayments',
  'CourseEnquiries',
  'Classrooms',
  'Courses',
  'Programs',
  'RecordedCoursesDrafts',
  'CourseSuggestions',
  'AssessmentPublished',
  'AssessmentCompleted',
  'AssessmentSchedules',
  'AssessmentDrafts',
])

/** Pages that tell of live classes themselves, or that nothing may cover. */
const liveNotificationHiddenPages = new Set([
  'Classrooms',
  'Classroom',
  'ClassroomResources',
  'ClassroomMessages',
  'AssessmentPublished',
  'ClassroomAssignments',
  'ClassroomSubscribers',
  'PdfFileViewer',
  'MusicPlayer',
  'PhotoViewer',
  'VideoPlayerPage',
  'PlayYoutubeVideo',
  'AssessmentCompleted',
  'AssessmentSchedules',
  'AssessmentDrafts',
  'CameraScreen',
  'MediaPage',
  'AssignmentMediaPage',
  'AssessmentMediaPage',
])

const chatIconVisiblePages = new Set([
  'Classrooms',
  'ClgClassrooms',
  'Courses',
  'Programs',
  'RecordedCoursesDrafts',
  'CourseSuggestions',
  'UserProfile',
  'UserProfileScreen',
])

/** What floats over a page, and how high. */
export const placesOn = (pageName: string) => ({
  tabs: bottomTabPages.has(pageName) ? 56 : 0,
  // Above the tabs, or above the button or the text box at the foot of a page.
  bottom: bottomTabPages.has(pageName) ? 66 : 84,
  hasBubble: !liveNotificationHiddenPages.has(pageName),
  hasChat: chatIconVisiblePages.has(pageName),
})
