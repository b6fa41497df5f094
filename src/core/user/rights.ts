import { ClassroomRole, CourseRole, UserRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'
import { getEnterprise } from './session'

const { ADMIN, TUTOR, ANALYST, COURSE_MANAGER, OWNER } = CourseRole
const { PRINCIPAL, COUNCILOR, FINANCE_MANAGER, COURSE_ADMIN } = UserRole

const classroom = {
  /** What it is, who belongs to it, and what others have written there. */
  run: [ADMIN],
  /** Holds its classes, sets and marks what its students do. */
  teach: [ADMIN, TUTOR],
  /** Sees its students and all that they do. */
  look: [ADMIN, TUTOR, ANALYST],
} satisfies Record<string, (typeof ClassroomRole)[keyof typeof ClassroomRole][]>

const course = {
  /** Its information, prices and pictures. */
  run: [ADMIN, OWNER],
  /** Its team, certificates, questions and reviews. */
  administer: [ADMIN],
  /** Its students, classrooms, enquiries and resources. */
  manage: [ADMIN, COURSE_MANAGER],
  /** Its sections, contents and certificates. */
  look: [ADMIN, COURSE_MANAGER, ANALYST],
} satisfies Record<string, (typeof CourseRole)[keyof typeof CourseRole][]>

const institution = {
  /** What it is, its notices, complaints, payments and courses. */
  run: [ADMIN, OWNER],
  /** Adds people to its team, changes and removes them. */
  changeTeam: [ADMIN, OWNER, PRINCIPAL],
  seeTeam: [ADMIN, OWNER, PRINCIPAL, ANALYST],
  /** Its departments and programs, also while there are none. */
  seeHierarchy: [ADMIN, OWNER, PRINCIPAL, ANALYST],
  readPayments: [ANALYST],
  /** All courses and classrooms, whoever teaches there. */
  seeCourses: [ADMIN, OWNER, ANALYST],
  /** Courses that aren't published yet, also while there are none. */
  seeDrafts: [ADMIN, OWNER, ANALYST, COURSE_ADMIN],
  /** Its registers of students and tutors. */
  work: [ADMIN, OWNER, PRINCIPAL, ANALYST, COURSE_ADMIN, COUNCILOR, FINANCE_MANAGER],
  /** Adds people to the registers and takes them out. */
  changeRegisters: [ADMIN, OWNER, PRINCIPAL, COURSE_ADMIN, COUNCILOR, FINANCE_MANAGER],
  answerComplaints: [ADMIN, OWNER, COUNCILOR],
  /** Who a student's parents are. Tutors see them, too. */
  seeParents: [ADMIN, OWNER, PRINCIPAL, ANALYST],
  /** What is noted about a student. Tutors do it, too. */
  keepNotes: [ADMIN, OWNER, PRINCIPAL],
  /** Changes the own profile even if it is locked. */
  changeLockedProfile: [ADMIN, OWNER, PRINCIPAL],
} satisfies Record<string, (typeof UserRole)[keyof typeof UserRole][]>

const isOneOf = (roles: readonly string[], role: string | undefined) =>
  role !== undefined && roles.includes(role)

export type ClassroomRight = keyof typeof classroom
export type CourseRight = keyof typeof course
export type InstitutionRight = keyof typeof institution

/** What a role in a classroom allows: `mayInClassroom(role, 'teach')`. */
export const mayInClassroom = (role: string | undefined, what: ClassroomRight) =>
  isOneOf(classroom[what], role)

export const mayInCourse = (role: string | undefined, what: CourseRight) => isOneOf(course[what], role)

export const mayInInstitution = ({ role }: { role?: string }, what: InstitutionRight) =>
  isOneOf(institution[what], role)

/** Who works for one organisation is a visitor in all others. */
export const mayInOrganization = (viewer: UserRecord, what: InstitutionRight, id: Id | undefined) =>
  (!viewer.organizationID || sameId(viewer.organizationID, id)) && mayInInstitution(viewer, what)

/** Whether somebody with this role in a course may open the profiles of the people in its lists. */
export const opensProfiles = (role: string | undefined): boolean =>
  mayInCourse(role, 'manage') || !getEnterprise().features?.disableProfileNavigation
