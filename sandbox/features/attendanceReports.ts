/*
 * Builds attendance reports for one classroom or for the classrooms of a course, as data, PDF or
 * spreadsheet. A request first passes `forStaff` or `forStudent`, which check the caller's role
 * and turn scope and id into a list of classroom ids. Entries are then made for each classroom and
 * shaped for the answer. The `sessionWise` flag travels along to `entryOf` and decides whether
 * sessions or working days are counted; file routes fix it by their path, the others take it from
 * the query.
 */
import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import { writeSheet } from '../kernel/spreadsheet'
import { classrooms } from '../seed/classrooms'
import { people } from '../seed/people'
import { entryOf, rangeOf, studentsOf, type Entry } from '../shared/attendance'
import { enterClassroom } from '../shared/classroom'

type At = { scope: string; id: number }

/**
 * Query values are strings, so only "1" selects sessions; a missing type means working days.
 */
const isBySession = (call: Call) => call.query.get('type') === '1'

const classroomsOf = (call: Call, course: number) =>
  classrooms(call.world).where(({ courseID }) => courseID === course)

/** Lets the staff pass, and says which classrooms the report is about. */
function forStaff(call: Call, { scope, id }: At): number[] {
  // A scope other than "classroom" is handled as a course.
  if (scope === 'classroom') {
    enterClassroom(call, id, 'ADMIN', 'BROADCASTER', 'ANALYST')
    return [id]
  }
  // Here students are turned away instead of staff roles being listed, so other roles that
  // `needRole` accepts may read the course report.
  if (needRole(call, 'course', id).role === 'FOLLOWER') refuse(403, 'Access denied')
  return classroomsOf(call, id).map((classroom) => classroom.id)
}

/** Those of the scope in which the reader is a student. */
function forStudent(call: Call, { scope, id }: At): number[] {
  if (scope === 'classroom') {
    enterClassroom(call, id, 'FOLLOWER')
    return [id]
  }
  needRole(call, 'course', id, 'FOLLOWER')
  // Belonging to the course is not enough: classrooms where the reader has no membership, or
  // another role than student, are left out. The list can therefore be empty, which gives an empty
  // report.
  const attends = (classroom: number) =>
    members(call.world).get('classroom', classroom, call.user.id)?.role === 'FOLLOWER'
  return classroomsOf(call, id)
    .map((classroom) => classroom.id)
    .filter(attends)
}

/** Reports by session name their classrooms in another way. */
function named(call: Call, classroom: number, sessionWise: boolean) {
  const name = classrooms(call.world).get(classroom)?.name
  return sessionWise ? { classroomID: classroom, classroomName: name } : { clsID: classroom, clsName: name }
}

const entries = (call: Call, classroom: number, sessionWise: boolean) =>
  studentsOf(call.world, classroom).map((user) =>
    entryOf(call.world, classroom, user, rangeOf(call), sessionWise),
  )

/**
 * The two kinds of entry name their counts differently, and the presence of `totalSessions` tells
 * them apart. The order of the cells must match the header row in `files`.
 */
const lineOf = ({ firstName, lastName, regNo, name = '', percentage, ...counted }: Entry) => [
  `${firstName} ${lastName}`,
  regNo ?? '',
  name,
  'totalSessions' in counted ? counted.totalSessions : counted.totalWorkingDays,
  'totalSessions' in counted ? counted.noOfSessionsPresent : counted.noOfDaysPresent,
  percentage,
]

const pages = (found: Entry[]) =>
  pdfReport(
    'Attendance',
    found.map((entry) => lineOf(entry).filter(Boolean).join('   ')),
  )

/**
 * The outer call fixes the way of counting, the inner one handles a request. A format other than
 * "pdf" yields the spreadsheet, and a student of two classrooms gets two rows.
 */
const files = (sessionWise: boolean) => (call: Call, at: At & { format: string }) => {
  const found = forStaff(call, at).flatMap((classroom) => entries(call, classroom, sessionWise))
  if (at.format === 'pdf') return pages(found)
  return writeSheet([['Name', 'No.', 'Classroom', 'Total', 'Present', '%'], ...found.map(lineOf)])
}

/**
 * The report holds one line for each classroom the student attends, not one total.
 */
const ownFile = (sessionWise: boolean) => (call: Call, at: At) =>
  pages(
    forStudent(call, at).map((classroom) =>
      entryOf(call.world, classroom, call.user.id, rangeOf(call), sessionWise),
    ),
  )

const studentFile =
  (sessionWise: boolean) =>
  (call: Call, { student, ...at }: At & { student: number }) => {
    // For a course the query names the classroom; for a single classroom the id in the path will
    // do.
    const wanted = Number(call.query.get('classroomID') ?? at.id)
    // Searching the permitted list ties the classroom to the scope: if a course has classrooms 11
    // and 12, asking for 13 ends in 404.
    const classroom = forStaff(call, at).find((id) => id === wanted) ?? refuse(404, 'Classroom not found')
    // Called for its refusal alone, before an entry is made for an unknown student.
    people(call.world).need(student, 'Student not found')
    return pages([entryOf(call.world, classroom, student, rangeOf(call), sessionWise)])
  }

service('classroom-service', {
  'POST /v1/{scope}/:id/attendance/{span}': (call, at) => {
    const sessionWise = isBySession(call)
    // Runs for its role check even when the scope is a classroom and the list goes unused.
    const found = forStaff(call, at)
    if (at.scope === 'classroom') return entries(call, at.id, sessionWise)
    return found.map((classroom) => ({
      ...named(call, classroom, sessionWise),
      attendance: entries(call, classroom, sessionWise),
    }))
  },
  'POST /v2/course/:id/attendance/{span}': (call, { id }) => {
    const all = forStaff(call, { scope: 'course', id }).flatMap((classroom) =>
      entries(call, classroom, isBySession(call)),
    )
    // The set keeps each user once, in order of first appearance. Entries for users 7 and 8 in one
    // classroom and 7 in another give two results, the first holding two entries.
    return [...new Set(all.map(({ userID }) => userID))].map((user) => {
      const classroom = all.filter(({ userID }) => userID === user)
      // The list cannot be empty, because each user id was taken from `all`.
      const { firstName, lastName, regNo } = classroom[0]!
      return { firstName, lastName, regNo, classroom }
    })
  },
  'POST /v1/{scope}/:id/student/attendance/{span}': (call, at) => {
    const sessionWise = isBySession(call)
    const found = forStudent(call, at).map((classroom) => ({
      ...named(call, classroom, sessionWise),
      attendance: entryOf(call.world, classroom, call.user.id, rangeOf(call), sessionWise),
    }))
    // A single classroom is answered with the bare entry, a course with a list that names each
    // classroom.
    return at.scope === 'classroom' ? found[0]?.attendance : found
  },

  'GET /v1/{scope}/:id/attendance/{span}/{format}/mob': files(false),
  'GET /v1/{scope}/:id/attendance/{span}/session-wise/{format}/mob': files(true),
  'GET /v2/course/:id/attendance/month/session-wise/{format}/mob': (call, at) =>
    files(true)(call, { scope: 'course', ...at }),
  'GET /v1/{scope}/:id/student/attendance/{span}/pdf/mob': ownFile(false),
  'GET /v1/{scope}/:id/student/attendance/{span}/session-wise/pdf/mob': ownFile(true),
  'GET /v1/{scope}/:id/student/:student/{report}/pdf/mob': studentFile(false),
  'GET /v1/{scope}/:id/student/:student/{report}/session-wise/pdf/mob': studentFile(true),
})
