import { sameId } from '@/core/common/ids'
import { ofPush } from '@/core/common/ofPush'
import type { Id } from '@/records/common'
import type { PushData, PushKind } from '@/records/push'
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

const ways: Record<PushKind, (data: PushData, place: Place) => Step[]> = {
  // The chat has to be asked for first.
  user_chat_message: () => [],
  classroom_chat: (data, place) => toClassroom(place, data, 'ClassroomMessages'),
  classroom_live: (data, place) => toClassroom(place, data),
  add_to_classroom: (data, place) => toClassroom(place, data),
  course_enquiry: (data, place) => toCourse(place, data, 'CourseEnquiries'),
  join_to_course: (data, place) => toCourse(place, data, 'CourseStudents'),
  add_to_course: (data, place) => toCourse(place, data),
  certificate_alert: (_, place) => toCertifications(place),
  notice_board: (_, place) => [
    ...(place.tutorProfile && showsLists(place) ? [] : [home]),
    ['goTo', 'NoticeBoard'],
  ],
  notification: (_, place) => [...(showsLists(place) ? [] : [home]), ['goTo', 'Notifications']],
}

/** The way to the page that a notification is about; no steps when there is none, or when it is open. */
export const routeOf = (data: PushData, place: Place): Step[] => ofPush(ways, data)?.(data, place) ?? []
