/*
 * Covers the life of an assessment in a classroom: listing, publishing a draft, completing,
 * marking and reporting. Some functions send a request and resolve with the record, while others
 * return just an address, for forms with files and for documents. Calls whose path goes through
 * "users" and "channel" put in the id of the signed-in user, read when they are called, and the
 * classroom's id stands for the channel. A draft question's address depends on whether an id was
 * given; the test is for undefined, so an id of 0 still means an existing question.
 */
import { classroomService, query } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { AssessmentParticipantRecord } from '@/records/assessment'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { AssessmentRecord, AssessmentStatus } from '@/records/work'
import { enterpriseId } from './queries'

// The services call an assessment a questionaire.

export const loadAssessmentsApi = (classroomId: Id, index: number, size: number, status: AssessmentStatus) =>
  http.page<AssessmentRecord>(
    classroomService`/v1/classroom/${classroomId}/questionaires/${index}/${size}${query({ status })}`,
  )

/** What a student sees: published and completed ones, with the student's own result. */
export const loadAssessmentsStudetApi = (classroomId: Id, index: number, size: number) =>
  http.page<AssessmentRecord>(
    classroomService`/v1/classroom/${classroomId}/questionaires/students/${index}/${size}`,
  )

/** `pTime` is "yyyy-MM-ddTHH:mm", or null to publish now. */
export const publishDraftAssessmentApi = (
  classroomId: Id,
  assessmentId: Id,
  publication: { pTime: string | null; schedule: boolean },
) =>
  http.put<AssessmentRecord>(
    classroomService`/v1/classroom/${classroomId}/questionaire/${assessmentId}/draft/publish`,
    publication,
  )

/** `duration` is in seconds. */
export const updateAssessmentDurationApi = (classroomId: Id, assessmentId: Id, duration: number) =>
  http.put<AssessmentRecord>(
    classroomService`/v1/classroom/${classroomId}/questionaire/${assessmentId}/duration${query({ duration })}`,
  )

/**
 * A PUT without a body: the address alone says what changes.
 */
export const changeAssessmentStatusToCompleteApi = (classroomId: Id, assessmentId: Id) =>
  http.put<AssessmentRecord>(
    classroomService`/v1/classroom/${classroomId}/questionaire/${assessmentId}/complete`,
  )

/**
 * Needs a signed-in user, since the user's id is part of the path.
 */
export const deleteAssessmentAPi = (classroomId: Id, assessmentId: Id) =>
  http.delete(classroomService`/v1/users/${auth.id}/channel/${classroomId}/questionaire/${assessmentId}`)

// To copy from

export const loadPreviousAssessmentsApi = (index: number, size: number) =>
  http.page<AssessmentRecord>(classroomService`/v2/my-questionaire/${index}/${size}`)

/**
 * Takes in the whole enterprise and comes as one list without paging. The id of a course found
 * here can go to getAssessmentByCourseIdApi.
 */
export const getAllPublishedRecordedCoursesApi = () =>
  http.list<CourseRecord>(classroomService`/v2/enterprise/${enterpriseId()}/published/course/recorded/all`)

/**
 * The enterprise's id is not in this path; the course is enough to find the assessments.
 */
export const getAssessmentByCourseIdApi = (courseId: Id) =>
  http.list<AssessmentRecord>(classroomService`/v2/enterprise/published/course/${courseId}/assessments`)

// Held offline: staff enter the marks

interface OfflineAssessment {
  title: string
  /** As it was typed. */
  totalScore: string
  /** "yyyy-MM-ddTHH:mm" */
  pTime: string
  /**
   * Sent on as a number that is not checked here.
   */
  type: number
}
/**
 * Goes through http.make, unlike the marks below, which are posted or put directly. The marks are
 * entered afterwards, under the id of the assessment.
 */
export const createOfflineAssessmentApi = (classroomId: Id, assessment: OfflineAssessment) =>
  http.make<AssessmentRecord>(
    classroomService`/v1/classroom/${classroomId}/questionaire/external`,
    assessment,
  )

/**
 * Shared by the first entry of marks and by later corrections. It holds no student, because the
 * two calls name the student in different places.
 */
interface Marks {
  /** As it was typed. */
  score: number | string
  /**
   * Travels beside the score, which stays required for an absent student too.
   */
  absent: boolean
  notes?: string
}
/**
 * Sends the marks of many students in one request, so each entry carries its own userID.
 */
export const addExternalQuestionaireParticipantsApi = (assessmentId: Id, marks: (Marks & { userID: Id })[]) =>
  http.post<AssessmentParticipantRecord[]>(
    classroomService`/v1/questionaire/${assessmentId}/participant`,
    marks,
  )

/**
 * Corrects one student, who is named in the path and not in the body. This address is v2, while
 * the first entry of marks uses v1.
 */
export const updateExternalAssessmentParticipantScoreApi = (assessmentId: Id, studentId: Id, marks: Marks) =>
  http.put<AssessmentParticipantRecord>(
    classroomService`/v2/questionaire/${assessmentId}/participant/${studentId}`,
    marks,
  )

// Participants

export const getAssessmentParticipantsApi = (
  classroomId: Id,
  assessmentId: Id,
  index: number,
  size: number,
) =>
  http.page<AssessmentParticipantRecord>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/questionaire/${assessmentId}/participants/${index}/${size}`,
  )

/**
 * Marks the written answers of one student; one request can hold several questions, each with its
 * own score as text. For example, [{ questionID: 4, score: "2.5" }] marks a single question.
 */
export const evaluateDescAnswersApi = (
  classroomId: Id,
  assessmentId: Id,
  studentId: Id,
  scores: { questionID: Id; score: string; notes?: string }[],
) =>
  http.post<AssessmentParticipantRecord>(
    classroomService`/v1/users/${auth.id}/channel/${classroomId}/questionaire/${assessmentId}/participants/${studentId}/evaluate`,
    scores,
  )

/** `resubmitTime` is the device's own time, written "yyyy-MM-ddTHH:mm:00Z". */
export const extendSubmissionTimeAssessmentApi = (
  assessmentId: Id,
  studentId: Id,
  extension: { resubmitTime: string },
) =>
  http.put<AssessmentParticipantRecord>(
    classroomService`/v1/questionaire/${assessmentId}/participant/${studentId}/extend/submition`,
    extension,
  )

/**
 * Has no student in its path, in contrast to the call for staff below, where the id stands between
 * "student" and "evaluated".
 */
export const getEvaluatedAssessmentForStudentApi = (classroomId: Id, index: number, size: number) =>
  http.page<AssessmentRecord>(
    classroomService`/v1/classroom/${classroomId}/questionaires/student/evaluated/${index}/${size}`,
  )

export const getEvaluatedAssessmentForAdminApi = (
  classroomId: Id,
  studentId: Id,
  index: number,
  size: number,
) =>
  http.page<AssessmentRecord>(
    classroomService`/v1/classroom/${classroomId}/questionaires/student/${studentId}/evaluated/${index}/${size}`,
  )

// Forms with files, and documents

export const newAssessmentAddress = (classroomId: Id) =>
  classroomService`/v1/classroom/${classroomId}/questionaire/draft`

/** Reads the questions of a spreadsheet. */
export const questionSheetAddress = (classroomId: Id) =>
  classroomService`/v1/classroom/${classroomId}/questionaire/import`

/** Of a new question, or of one that is there. */
export const draftQuestionAddress = (classroomId: Id, assessmentId: Id, questionId?: Id) =>
  questionId === undefined
    ? classroomService`/v1/classroom/${classroomId}/questionaire/${assessmentId}/draft/question`
    : classroomService`/v1/classroom/${classroomId}/questionaire/${assessmentId}/draft/question/${questionId}`

/**
 * Returns the address alone; the answers are sent by whoever uses it.
 */
export const answersAddress = (classroomId: Id, assessmentId: Id) =>
  classroomService`/v4/classroom/${classroomId}/questionaire/${assessmentId}/participate`

/** The questions as a spreadsheet. */
export const assessmentSheetAddress = (classroomId: Id, assessmentId: Id) =>
  classroomService`/v1/classroom/${classroomId}/questionaire/${assessmentId}/excel`

/**
 * Needs no classroom, unlike the spreadsheet of questions.
 */
export const participantsReportAddress = (assessmentId: Id) =>
  classroomService`/v1/questionaire/${assessmentId}/participants/pdf`
