import type { ClassroomRoleName } from './classroom'
import type { FileRefRecord, Id } from './common'
import type { CourseRoleName } from './course'

/** What every list of people tells of each. */
export interface PersonRecord {
  id: Id
  firstName?: string
  lastName?: string
  email?: string
  phone?: string
  profilePic?: FileRefRecord
  regNo?: string
}

export interface ClassroomSubscriberRecord extends PersonRecord {
  registerNumber?: string
  /** After this date the student's access ends. */
  disableAfter?: string
}

/** Somebody who may be added as a student; also in a college classroom. */
export interface ClassroomCandidateRecord extends PersonRecord {
  /** Already a student there. */
  student?: boolean
  /** Set once the membership has been archived. */
  archive?: boolean | string
}

export interface CoursePersonRecord extends PersonRecord {
  /** Where a search names the picture so. */
  profilePhoto?: FileRefRecord
  role?: CourseRoleName
  archive?: boolean | string
}

export interface DepartmentStaffRecord extends PersonRecord {
  role?: string
  courseRole?: ClassroomRoleName
}

/** A tutor of a classroom, or one who may stand in for a colleague. */
export interface BroadcasterRecord extends Omit<PersonRecord, 'id'> {
  userID: Id
}

/** A tutor of a classroom, whichever list named them. */
export interface TutorRecord extends PersonRecord {
  role?: ClassroomRoleName
  /** The membership has ended. */
  archive?: boolean
}

export interface ClassParticipationRecord {
  id: Id
  title?: string
  description?: string
  time?: string
  /** The highest score. */
  total?: number
  /** The viewing student's own. */
  score?: number
  students?: { user: PersonRecord; score: number }[]
}
