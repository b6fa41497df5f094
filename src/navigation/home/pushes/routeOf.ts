import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { PushData } from '@/records/push'
import type { AppParams } from '@/ui/navigation/routes'

/** Where the user is when a notification is tapped. */
export interface Place {
  /** The page in front, of those that lie over the home; "Drawer" is the home itself. */
  page: string
  userId: Id
  tutorProfile: boolean
  canEditProfile: boolean
  activeClassroomID?: Id
  activeCourseID?: Id
}

type Opened = {
  [N in keyof AppParams]: [how: 'goTo' | 'push', name: N, params?: AppParams[N]]
}[keyof AppParams]

/** One step on the way to the page that a notification is about. */
export type Step = Opened | [how: 'home'] | [how: 'tab', name: string, params: object]

const home: Step = ['home']

/** The home's lists, and the page that shows the same lists to those who have another home. */
const showsLists = ({ page, tutorProfile }: Place) =>
  page === 'CoursesAndClassrooms' || (tutorProfile && page === 'Drawer')

/** The lists from which a classroom or a course is opened, so that the way back leads there. */
const toLists = (place: Place): Step[] =>
  showsLists(place)
    ? []
    : place.tutorProfile
      ? [home]
      : [['goTo', 'CoursesAndClassrooms', { userId: place.userId, isMyprofile: true }]]

function toClassroom(place: Place, { type, classroom_id: classroom }: PushData, tab?: string): Step[] {
  if (!classroom) return []
  if (place.page === 'Classroom' && sameId(place.activeClassroomID, classroom))
    return tab ? [['tab', tab, { classroom }]] : []
  return [...toLists(place), ['push', 'Classroom', { classroom, notificationAction: type }]]
}

function toCourse(place: Place, { type, course_id: course }: PushData, tab?: string): Step[] {
  if (!course) return []
  if (place.page === 'Course' && sameId(place.activeCourseID, course))
    return tab ? [['tab', tab, { course }]] : []
  return [...toLists(place), ['push', 'Course', { course, notificationAction: type }]]
}

function toCertifications({ page, tutorProfile, userId, canEditProfile }: Place): Step[] {
  const own: Step = ['goTo', 'Certifications', { canEditProfile, userId, isMyprofile: true }]
  if (page === 'UserProfile') return [own]
  return tutorProfile ? [home, ['goTo', 'UserProfile'], own] : [home, own]
}

/** The way to the page that a notification is about; no steps when there is none, or when it is open. */
export function routeOf(data: PushData, place: Place): Step[] {
  switch (data.type) {
    case 'classroom_chat':
      return toClassroom(place, data, 'ClassroomMessages')
    case 'classroom_live':
    case 'add_to_classroom':
      return toClassroom(place, data)
    case 'course_enquiry':
      return toCourse(place, data, 'CourseEnquiries')
    case 'join_to_course':
      return toCourse(place, data, 'CourseStudents')
    case 'add_to_course':
      return toCourse(place, data)
    case 'certificate_alert':
      return toCertifications(place)
    case 'notice_board':
      return [...(place.tutorProfile && showsLists(place) ? [] : [home]), ['goTo', 'NoticeBoard']]
    case 'notification':
      return [...(showsLists(place) ? [] : [home]), ['goTo', 'Notifications']]
    default:
      return []
  }
}
