/*
 * Two sets of page names decide, each for itself, what floats over a page. The first names
 * exceptions and the second admissions, so a page in neither, like the empty name, has live
 * classes but no chat button.
 */
import type { StaffTab } from '@/assessments'
import type { ClassroomTab } from '@/classroom'
import type { HomePage } from '@/navigation'

/**
 * The sets accept known page names, while `placesOn` takes any text; its casts bridge the two and
 * change nothing at run time.
 */
type PageName = keyof ReactNavigation.RootParamList | HomePage | ClassroomTab | StaffTab

/** Pages that tell of live classes themselves, or that nothing may cover. */
const liveNotificationHiddenPages = new Set<PageName>([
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

/**
 * A page may stand in both sets: 'Classrooms' hides the live classes and still shows the chats.
 */
const chatIconVisiblePages = new Set<PageName>([
  'Classrooms',
  'ClgClassrooms',
  'Courses',
  'Programs',
  'RecordedCoursesDrafts',
  'CourseSuggestions',
  'UserProfile',
  'UserProfileScreen',
])

/** What floats over a page. */
export const placesOn = (pageName: string) => ({
  hasBubble: !liveNotificationHiddenPages.has(pageName as PageName),
  hasChat: chatIconVisiblePages.has(pageName as PageName),
})
