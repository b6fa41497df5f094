import type { Id } from './common'
import type { OrganizationRecord } from './enterprise'
import type { UserRecord } from './user'

export type ClassroomRoleName = 'ADMIN' | 'BROADCASTER' | 'FOLLOWER' | 'GUEST' | 'ANALYST'

export interface LiveClassHost {
  userID: Id
  [more: string]: unknown
}

export interface ClassroomRecord {
  id: Id
  name?: string
  description?: string
  icon?: string
  time?: string
  role?: ClassroomRoleName
  archive?: boolean
  pin?: boolean
  broadcasting?: boolean
  broadcastID?: Id
  broadcastingAdminID?: Id
  jitsiBroadcasterID?: string
  liveClassHosts?: LiveClassHost[]
  course?: { id: Id; name?: string; [more: string]: unknown }
  organization?: OrganizationRecord
  createdUser?: UserRecord
  paymentPlan?: number
  coursePlan?: { nextDisableTime?: string; disableAccess?: boolean; [more: string]: unknown }
  stars?: number
  ratedUsers?: number
  subscribers?: number
  unseenMessages?: number
  notAttendedAssessments?: number
  notAttendedAssignments?: number
  syllabusID?: Id
  [more: string]: unknown
}

export interface LiveClassRecord {
  channelID: Id
  channelName?: string
  channelIcon?: string
  channelCreatedTime?: string
  broadcastID?: Id
  broadcastingAdminID?: Id
  jitsiBroadcasterID?: string
  liveClassHosts?: LiveClassHost[]
  delete?: boolean
}

export interface LiveClassroomDataRecord {
  classroom: ClassroomRecord
  type: 'start' | 'join'
}
