/*
 * Manages the college classrooms of a batch, with their staff, students and subjects. Callers
 * usually start from a batch id to list or create college classrooms, and then use a college
 * classroom's own id, which is enough to address it without the batch. Since batches are courses
 * and subjects are classrooms, some functions use course addresses or return classroom records.
 * Lists come in pairs, where the search form adds a text segment ahead of index and size.
 */
import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import type {
  ClgClassroomRecord,
  SemesterRecord,
  SemesterSubjectsRecord,
  SubjectRecord,
} from '@/records/college'
import type { Id } from '@/records/common'
import type { ClassroomCandidateRecord, PersonRecord } from '@/records/people'
import type { TeamMemberRecord } from '@/records/work'
import { getStudentsUnderBatchApi } from './departments'
import { enterpriseId } from './queries'

// A batch, which is a course, is divided into college classrooms; their subjects are classrooms.

export const getClgClassroomsInBatchApi = (batchId: Id, index: number, size: number) =>
  http.page<ClgClassroomRecord>(classroomService`/v1/batch/${batchId}/clg_classroom/${index}/${size}`)

/**
 * The text "b" from index 0 with size 20 ends in clg_classroom/b/0/20, against clg_classroom/0/20
 * for the plain list.
 */
export const searchClgClassroomsUnderBatchApi = (batchId: Id, text: string, index: number, size: number) =>
  http.page<ClgClassroomRecord>(classroomService`/v1/batch/${batchId}/clg_classroom/${text}/${index}/${size}`)

/**
 * The batch isn't part of this address; the college classroom's id is sufficient.
 */
export const getClgClassroomByIDApi = (clgClassroomId: Id) =>
  http.get<ClgClassroomRecord>(classroomService`/v1/batch/clg_classroom/${clgClassroomId}`)

/**
 * The part that creating and editing share. Creating also needs the students.
 */
interface ClgClassroomBody {
  /** A staff member's user id. */
  classTeacher: Id
  name: string
}
/**
 * The first students are named here. editClgClassroomApi has no field for them, so later changes
 * go through addSubscriberToClgClassroomApi and removeStudentsFromClgClassroomApi.
 */
export const createClgClassroomApi = (batchId: Id, classroom: ClgClassroomBody & { students: string[] }) =>
  http.make<ClgClassroomRecord>(classroomService`/v1/batch/${batchId}/clg_classroom`, classroom)

export const editClgClassroomApi = (clgClassroomId: Id, classroom: ClgClassroomBody) =>
  http.put<ClgClassroomRecord>(classroomService`/v1/batch/clg_classroom/${clgClassroomId}`, classroom)

/**
 * Needs the password, sent as SecretKey beside the address, as deleteClassroom does.
 */
export const deleteClgClassroomApi = (clgClassroomId: Id, password: string) =>
  http.delete(classroomService`/v2/batch/clg_classroom/${clgClassroomId}`, { SecretKey: password })

export const getSemesterUnderBatchApi = (batchId: Id) =>
  http.list<SemesterRecord>(classroomService`/v1/batch/${batchId}/semester`)

// Staff

export const getAllClgClassroomTeachersApi = (batchId: Id) =>
  http.list<PersonRecord>(classroomService`/v1/batch/${batchId}/staffs`)

/**
 * Takes a college classroom's id in spite of its name. For the staff of a whole batch use
 * getAllClgClassroomTeachersApi.
 */
export const getAllTutorsOfBatchApi = (clgClassroomId: Id) =>
  http.list<PersonRecord>(classroomService`/v1/batch/clg_classroom/${clgClassroomId}/staffs`)

/**
 * This address has no batch segment before clg_classroom, unlike the one for staff.
 */
export const getAllClgClassroomTeamMembersApi = (clgClassroomId: Id) =>
  http.list<TeamMemberRecord>(classroomService`/v1/clg_classroom/${clgClassroomId}/team/member`)

// Students of the batch

export const getAllFollowersOfBatchApi = getStudentsUnderBatchApi

/**
 * The batch id goes where a course id is expected, which works because a batch is a course.
 */
export const searchBatchSubscribersApi = (batchId: Id, text: string, index: number, size: number) =>
  http.page<PersonRecord>(classroomService`/v1/course/${batchId}/followers/${text}/${index}/${size}`)

// Students of a college classroom, and those who may be added to it

export const getAllClassroomFollowersApi = (clgClassroomId: Id, index: number, size: number) =>
  http.page<ClassroomCandidateRecord>(
    classroomService`/v1/batch/clg_classroom/${clgClassroomId}/students/all/${index}/${size}`,
  )

/**
 * The segment "all" is what separates this from searchStudentsUnderClgClassroomApi:
 * students/all/ann/0/20 searches the candidates, students/ann/0/20 those already in the classroom.
 */
export const searchAllClassroomFollowersApi = (
  clgClassroomId: Id,
  text: string,
  index: number,
  size: number,
) =>
  http.page<ClassroomCandidateRecord>(
    classroomService`/v1/batch/clg_classroom/${clgClassroomId}/students/all/${text}/${index}/${size}`,
  )

/**
 * Gives plain person records, while getAllClassroomFollowersApi gives candidate records.
 */
export const getStudentsUnderClgClassroomApi = (clgClassroomId: Id, index: number, size: number) =>
  http.page<PersonRecord>(
    classroomService`/v1/batch/clg_classroom/${clgClassroomId}/students/${index}/${size}`,
  )

export const searchStudentsUnderClgClassroomApi = (
  clgClassroomId: Id,
  text: string,
  index: number,
  size: number,
) =>
  http.page<PersonRecord>(
    classroomService`/v1/batch/clg_classroom/${clgClassroomId}/students/${text}/${index}/${size}`,
  )

/**
 * A second name for the same function, so a change to getStudentsUnderClgClassroomApi reaches the
 * callers of both.
 */
export const getAllClgClassroomStudentsForClgCourseApi = getStudentsUnderClgClassroomApi
/**
 * Shares its function with searchStudentsUnderClgClassroomApi in the same way.
 */
export const searchClgClassroomStudentsForClgCourseApi = searchStudentsUnderClgClassroomApi

/**
 * Adds many students at once through the body; removal takes one id at a time in the path.
 */
export const addSubscriberToClgClassroomApi = (clgClassroomId: Id, body: { students: Id[] }) =>
  http.post(classroomService`/v1/batch/clg_classroom/${clgClassroomId}/students`, body)

export const removeStudentsFromClgClassroomApi = (clgClassroomId: Id, studentId: Id) =>
  http.delete(classroomService`/v1/batch/clg_classroom/${clgClassroomId}/students/${studentId}`)

// Subjects

export const getCourseUnderClgClassroomsApi = (clgClassroomId: Id, index: number, size: number) =>
  http.page<ClassroomRecord>(
    classroomService`/v1/batch/clg_classroom/${clgClassroomId}/course/${index}/${size}`,
  )

/**
 * The results are classroom records, one for each matching subject.
 */
export const searchCourseUnderClgClassroomsApi = (
  clgClassroomId: Id,
  text: string,
  index: number,
  size: number,
) =>
  http.page<ClassroomRecord>(
    classroomService`/v1/batch/clg_classroom/${clgClassroomId}/course/${text}/${index}/${size}`,
  )

/**
 * Reads from the address that addClgCourseApi sends new subjects to, so the two paths should
 * change together.
 */
export const getSemesterSubjectsByClgClassIdApi = (clgClassroomId: Id) =>
  http.get<SemesterSubjectsRecord>(classroomService`/v1/program/clg_classroom/${clgClassroomId}/subjects`)

/**
 * There is one semester for the whole list, so subjects of two semesters need two requests.
 */
interface SubjectsBody {
  semesterID: Id
  subjectList: SubjectRecord[]
  /** Adds the college classroom's students to the new subjects. */
  selectStudents: boolean
}
/**
 * The reply is typed as an array, because one request can create several classrooms.
 */
export const addClgCourseApi = (clgClassroomId: Id, subjects: SubjectsBody) =>
  http.make<ClassroomRecord[]>(
    classroomService`/v1/program/clg_classroom/${clgClassroomId}/subjects`,
    subjects,
  )

/**
 * Takes a single course of any object shape and declares no reply type, where addClgCourseApi
 * takes a typed list of subjects.
 */
export const createClgClassroomCourseApi = (clgClassroomId: Id, course: object) =>
  http.post(classroomService`/v1/clg_classroom/${clgClassroomId}/course`, course)

/**
 * The id is that of a college course, not of the college classroom it belongs to.
 */
export const getAllSectionStudentsForClgCourseApi = (clgCourseId: Id, index: number, size: number) =>
  http.page<ClassroomCandidateRecord>(
    classroomService`/v1/clg_course/${clgCourseId}/students/${index}/${size}`,
  )

export const searchSectionStudentsForClgCourseApi = (
  clgCourseId: Id,
  text: string,
  index: number,
  size: number,
) =>
  http.page<ClassroomCandidateRecord>(
    classroomService`/v1/clg_course/${clgCourseId}/students/${text}/${index}/${size}`,
  )

/**
 * Takes no arguments: the user and the institution are both read when it is called.
 */
export const getSupportedCurrenciesApi = () =>
  http.list<string>(
    classroomService`/v1/users/${auth.id}/payments/enterprise/${enterpriseId()}/currencies-supported`,
  )
