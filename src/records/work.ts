import type { FileRefRecord, Id } from './common'
import type { UserRecord } from './user'

export interface ResourceRecord {
  id: Id
  type?: string
  title?: string
  description?: string
  time?: string
  groupID?: Id
  downloadAndShare?: boolean
  file?: FileRefRecord
  [more: string]: unknown
}

export interface AssessmentRecord {
  id: Id
  title?: string
  channelID?: Id
  status?: 'draft' | 'schedule' | 'publish' | 'completed'
  duration?: number
  questions?: unknown[]
  [more: string]: unknown
}

export interface AssignmentRecord {
  id: Id
  title?: string
  description?: string
  [more: string]: unknown
}

export interface ScheduleRecord {
  id: Id
  [more: string]: unknown
}

export interface LessonPlanRecord {
  id: Id
  name?: string
  modules?: unknown[]
  [more: string]: unknown
}

export interface CourseEnquiryRecord {
  id: Id
  courseID?: Id
  status?: string
  [more: string]: unknown
}

export interface NotificationRecord {
  id: Id
  [more: string]: unknown
}

export interface TeamMemberRecord extends UserRecord {
  [more: string]: unknown
}
