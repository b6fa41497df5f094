import type { FileRefRecord, Id } from './common'
import type { OrganizationRecord } from './enterprise'
import type { FeePlanRecord } from './fee'
import type { CreatorRecord } from './user'

export type ClassroomRoleName = 'ADMIN' | 'BROADCASTER' | 'FOLLOWER' | 'GUEST' | 'ANALYST'

export interface LiveClassHost {
  userID: Id
  [more: string]: unknown
}

export interface ClassroomRecord {
  id: Id
  name?: string
  description?: string
  icon?: FileRefRecord
  time?: string
  role?: ClassroomRoleName
  /** When its members lose access, once it is archived. */
  archive?: string
  pin?: boolean
  broadcasting?: boolean
  broadcastID?: Id
  broadcastingAdminID?: Id
  jitsiBroadcasterID?: string
  liveClassHosts?: LiveClassHost[]
  courseID?: Id
  /** Its section, under the college hierarchy. */
  collegeClassroomID?: Id
  course?: { id: Id; name?: string; [more: string]: unknown }
  organization?: OrganizationRecord
  createdUser?: CreatorRecord
  paymentPlan?: number
  /** The student's own plan in the course. */
  coursePlan?: FeePlanRecord
  /** Live classes are held at `liveClassUrl` instead of in the app. */
  disableLiveClass?: boolean
  liveClassUrl?: string
  stars?: number
  ratedUsers?: number
  followers?: number
  totalBroadcasters?: number
  /** How a course's list counts them. */
  subscriber?: number
  tutor?: number
  tutors?: readonly { id?: Id }[]
  unseenMessages?: number
  notAttendedAssessments?: number
  notAttendedAssignments?: number
  syllabusID?: Id
  /** 0 for no limit. */
  maxSubscribersAllowed?: number
  /** What its tutors are paid for, each month. */
  maxNOfClasses?: number
  tutorPaymentPerClass?: number
  tutorPaymentCurrency?: string
  liveClass?: { duration?: { value?: number; type?: string } }
  courseCode?: string
  credit?: number | string
  elective?: boolean
  [more: string]: unknown
}

export interface LiveClassRecord {
  channelID: Id
  channelName?: string
  channelIcon?: FileRefRecord
  channelCreatedTime?: string
  broadcastID?: Id
  broadcastingAdminID?: Id
  jitsiBroadcasterID?: string
  liveClassHosts?: LiveClassHost[]
  delete?: boolean
  /** With `delete`: the host has dropped out and may come back. */
  waitForHost?: boolean
}

export interface LiveClassroomDataRecord {
  classroom: ClassroomRecord
  type: 'start' | 'join'
}
