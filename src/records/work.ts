import type { AssessmentParticipantRecord, QuestionRecord } from './assessment'
import type { FileRefRecord, Id } from './common'
import type { PersonRecord } from './people'
import type { UserRecord } from './user'

export interface ResourceRecord {
  id: Id
  /** 0 a file, 1 a video link, 2 a folder, 3 a website link. */
  type?: number
  title?: string
  description?: string
  time?: string
  /** The folder that holds it; null at the top. */
  groupID?: Id | null
  channelID?: Id
  courseID?: Id
  downloadAndShare?: boolean
  /** Who has added it. */
  user?: { id: Id } | null
  file?: { originalFile?: string; thumbnail?: string; fileSizeInKB?: number }
  info?: { contentType?: string; duration?: number }
  webInfo?: { url?: string }
  [more: string]: unknown
}

/** One step of the way to a folder; the first one is the top level. */
export interface FolderPathEntry {
  id: Id | null
  name: string
  index: number
  /** At the top level: whose folders these are. */
  home?: string
}

export type AssessmentStatus = 'draft' | 'schedule' | 'publish' | 'completed'

export interface AssessmentRecord {
  id: Id
  title?: string
  channelID?: Id
  status?: AssessmentStatus
  time?: string
  /** When it opens or opened; of an offline one, when it was held. */
  pTime?: string | null
  /** In seconds. */
  duration?: number
  /** 0 a class test, 1 an internal exam. */
  type?: number
  /** Held offline: staff enter the marks. */
  external?: boolean
  /** The highest score. */
  total?: number
  participants?: number
  questions?: QuestionRecord[]
  participated?: boolean
  absent?: boolean
  /** The signed-in student's own. */
  result?: AssessmentParticipantRecord
  [more: string]: unknown
}

/** A class that is held each week. */
export interface ScheduleRecord {
  id: Id
  /** "HH:mm:ss", as `end`. */
  start?: string
  end?: string
  subject?: string
  classroom?: { id: Id; name?: string }
  tutor?: UserRecord
  /** From 1, a Monday, to 7. */
  daysInWeek?: number[]
  time?: string
  /** When it deletes itself. */
  autoDeleteTime?: string | null
  tutorOnLeaveToday?: boolean
  substituteTutorExist?: boolean
  substituteSchedule?: { tutor?: UserRecord; subject?: string } | null
  /** Of an organisation's classroom. */
  orgSchedule?: boolean
  organizationID?: Id
  [more: string]: unknown
}

/** One topic of a lesson plan, as a classroom has come to it. */
export interface ModuleTopicRecord {
  id: Id
  topic?: string
  description?: string
  /** The unit is a `TimeToDeliverType`. */
  timeToDeliver?: { duration: number; type: number } | null
  /** None while the classroom hasn't covered it. */
  completedOn?: string | null
  resources?: ResourceRecord[]
}

export interface LessonPlanModuleRecord {
  id: Id
  name?: string
  modulePlans?: ModuleTopicRecord[]
}

export interface LessonPlanRecord {
  id: Id
  name?: string
  modules?: LessonPlanModuleRecord[]
  [more: string]: unknown
}

export interface CourseEnquiryRecord {
  id: Id
  courseID: Id
  /** 0 for somebody without an account. */
  userID?: Id
  firstName?: string
  lastName?: string
  email?: string
  phone?: string
  profilePic?: FileRefRecord
  status?: 'new' | 'contacted' | 'offer_accepted' | 'offer_declined'
  time?: string
  [more: string]: unknown
}

/** A session that a tutor's leave concerns. */
export interface LeaveRecord {
  leaveDate?: string
  /** A time of day in UTC: "04:30:00". */
  start?: string
  leaveAnnouncedTutor?: Id
  leaveAnnouncedTutorName?: string
  substitute?: Id
  substituteName?: string
  /** Whose session it is. */
  tutor?: Id
  tutorName?: string
  /** The reader heads the department; otherwise it is the reader's own leave. */
  hod?: boolean
  /** The substitute's answer, a `NotificationStatusType`. */
  status?: number
  classroomID?: Id
  classroomName?: string
}

export interface NotificationRecord {
  id: Id
  /** A `NotificationType`. */
  type?: number
  seen?: boolean
  time?: string
  data?: LeaveRecord
}

/** `role` is the member's in this team; the pairs below name other teams that the member belongs to. */
export interface TeamMemberRecord extends PersonRecord {
  role?: string
  programTeamMember?: boolean
  programTeamRole?: string
  classroomTeamMember?: boolean
  classroomTeamRole?: string
  departmentTeamMember?: boolean
  departmentTeamRole?: string
  batchTeamMember?: boolean
  batchTeamRole?: string
  /** The head of the department. */
  hod?: boolean
  classTeacher?: boolean
  [more: string]: unknown
}
