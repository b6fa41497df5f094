/*
 * Answers what a student has achieved: exam results, classrooms, evaluated assessments,
 * certificates and course performance. Routes about the caller pass call.user.id to the same
 * helpers that serve a named student, and the result, classroom, assessment and performance routes
 * that name one run needStaff first. Results, assessments and certificates are read from the
 * world's stores, whereas performance figures are calculated by summary from the ids alone and
 * stored nowhere. Nothing here writes to the world.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { assessments } from '../seed/assessments'
import { certificates } from '../seed/certificates'
import { classrooms } from '../seed/classrooms'
import { courses } from '../seed/courses'
import { people } from '../seed/people'
import { examResults, weightage, type ExamResult } from '../seed/results'
import { viewAssessment } from '../shared/assessment'
import { viewClassroom } from '../shared/classroom'
import { nameOf } from '../shared/people'

/** What a student got is for the student, and for those who teach or run the institution. */
function needStaff({ user }: Call) {
  // The presence of a tutorProfile is the whole test; the role in a particular course or classroom
  // plays no part.
  if (!user.tutorProfile) refuse(403, 'Access denied')
}

/**
 * Picks the fields to send one by one, so marks and the student's id stay out of the lists; marks
 * appear in the PDF.
 */
const viewResult = ({ id, examName, standard, grade, publishedTime }: ExamResult) => ({
  id,
  examName,
  standard,
  grade,
  publishedTime,
})
const resultsOf = ({ world }: Call, student: number) =>
  examResults(world).where((result) => result.student === student)

/**
 * The classrooms are viewed as the student, not as the caller, so staff get what the student would
 * get. A membership whose classroom no longer exists is skipped.
 */
function classroomsOf({ world }: Call, student: number) {
  const person = people(world).need(student, 'Student not found')
  return members(world)
    .of('classroom', student)
    .flatMap(({ of }) => {
      const classroom = classrooms(world).get(of)
      return classroom ? [viewClassroom(world, classroom, person)] : []
    })
}

function evaluated({ world }: Call, student: number, classroom: number, at: { index: number; size: number }) {
  const person = people(world).need(student, 'Student not found')
  // An assessment counts as done once this student's own entry is marked evaluated or absent;
  // other participants' entries don't matter. The flag is renamed isDone because evaluated is
  // already this function's name.
  const done = assessments(world).where(
    ({ channelID, participants }) =>
      channelID === classroom &&
      participants.some(({ user, evaluated: isDone, absent }) => user === student && (isDone || absent)),
  )
  return page(done, at, (assessment) => viewAssessment(world, assessment, person))
}

/**
 * An absent or empty grade gives the plain name. endDate is the first ten characters of createdAt,
 * its day, and the certificate's id doubles as its file id.
 */
const certificatesOf = (world: World, student: number) =>
  certificates(world)
    .where((one) => one.student === student)
    .map(({ id, courseName, grade, status, createdAt }) => ({
      id,
      course: courseName,
      name: grade ? `Completed with grade ${grade}` : 'Certificate of completion',
      startDate: '2026-06-01',
      endDate: createdAt.slice(0, 10),
      type: status,
      certificateFileID: id,
    }))

/** Numbers that stay the same for a student and a course, and get better with each semester. */
function summary(student: number, course: number, semester = 2) {
  // Turns the two ids into a fixed offset from 0 to 19. Student 3 in course 4 gives (21 + 52) % 20
  // = 13, the same on each request.
  const seed = (student * 7 + course * 13) % 20
  // Adds 2.25 points per semester and stops at 100. With offset 13 in semester 2, part(74) is 74 +
  // 13 + 4.5 = 91.5.
  const part = (base: number) => Math.min(100, base + seed + semester * 2.25)
  const sessions = 24 * semester
  // Derives the attended count from the percentage so that the two agree: 12 assignments at 79.5 %
  // are 9.54, rounded to 10.
  const counted = (total: number, performance: number) => ({
    performance,
    total,
    totalAttended: Math.round((total * performance) / 100),
  })
  const metrics = {
    attendance: {
      performance: part(74),
      totalSessions: sessions,
      noOfSessionsPresent: Math.round((sessions * part(74)) / 100),
    },
    assignment: counted(6 * semester, part(62)),
    classParticipation: { performance: part(20) },
    internalExam: counted(2 * semester, part(55)),
    classTest: counted(4 * semester, part(66)),
    publicExam: { performance: null },
  }
  // Weighted sum, in which each weight is a percentage. publicExam has no figure and adds 0, so
  // its weight lowers the total instead of being spread over the others. The keys of metrics must
  // match those of weightage, or the sum becomes NaN.
  const total = Object.entries(metrics).reduce(
    (sum, [key, { performance }]) =>
      sum + ((performance ?? 0) * weightage[key as keyof typeof weightage]) / 100,
    0,
  )
  // Rounds to two decimals: 78.456 becomes 78.46.
  return { total: Math.round(total * 100) / 100, ...metrics }
}

/**
 * Lists just the courses the student follows; a role such as tutor or manager is passed over. A
 * course whose id divides by 5 counts as just begun: course 10 has an undefined performance,
 * course 12 has figures.
 */
const coursesOf = ({ world }: Call, student: number) =>
  members(world)
    .of('course', student)
    .flatMap(({ of, role }) => {
      const course = courses(world).get(of)
      // A course that has just begun has nothing to judge.
      return course && role === 'FOLLOWER'
        ? [{ id: of, name: course.name, performance: of % 5 ? summary(student, of) : undefined }]
        : []
    })

/**
 * A membership in the course is enough here, whatever its role, while coursesOf insists on
 * FOLLOWER.
 */
function performance({ world }: Call, student: number, id: number) {
  if (!members(world).get('course', id, student)) refuse(404, 'Student not found')
  const { name } = courses(world).need(id, 'Course not found')
  // Semester ids are built from the course id: course 12 gets 121 and 122, which are also the keys
  // of semesterWisePerformance. The overall figures use summary's default semester, 2, so they
  // equal those of the second semester.
  const semester = (at: number, title: string) => ({
    id: id * 10 + at,
    name: title,
    overallPerformance: summary(student, id, at),
  })
  return {
    course: { id, name, weightage },
    overallPerformance: summary(student, id),
    semesterWisePerformance: Object.fromEntries(
      [semester(1, 'First Semester'), semester(2, 'Second Semester')].map((one) => [one.id, one]),
    ),
  }
}

service('classroom-service', {
  'GET /v1/regular-exam/result/all': (call) => resultsOf(call, call.user.id).map(viewResult),
  'GET /v1/regular-exam/result/:student/all': (call, { student }) => {
    needStaff(call)
    return resultsOf(call, student).map(viewResult)
  },
  'GET /v1/course/:course/regular-exam/result': (call, { course }) =>
    resultsOf(call, call.user.id)
      .filter(({ courseID }) => courseID === course)
      .map(viewResult),
  'GET /v1/regular-exam/result/:id/pdf': (call, { id }) => {
    // The result is loaded before access is decided, because it alone tells whose it is. Its own
    // student passes without needStaff.
    const { student, examName, standard, grade, marks } = examResults(call.world).need(id, 'Result not found')
    if (student !== call.user.id) needStaff(call)
    return pdfReport(examName, [
      nameOf(call.world, student),
      `Standard: ${standard}`,
      '',
      ...Object.entries(marks).map(([subject, mark]) => `${subject}: ${mark} / 100`),
      '',
      `Grade: ${grade}`,
    ])
  },

  'GET /v1/enterprise/{enterprise}/classrooms': (call) => classroomsOf(call, call.user.id),
  'GET /v1/enterprise/{enterprise}/student/:student/classrooms': (call, { student }) => {
    needStaff(call)
    return classroomsOf(call, student)
  },
  'GET /v1/classroom/:id/questionaires/student/evaluated/:index/:size': (call, { id, ...at }) =>
    evaluated(call, call.user.id, id, at),
  'GET /v1/classroom/:id/questionaires/student/:student/evaluated/:index/:size': (
    call,
    { id, student, ...at },
  ) => {
    needStaff(call)
    return evaluated(call, student, id, at)
  },

  'POST /v1/enterprise/{enterprise}/course/performance-overview/pdf': (call) => {
    const course = call.field('course') as { name?: string } | undefined
    const overall = call.field('overallPerformance') as { total?: number } | undefined
    // The report prints the figures that the body carries and looks nothing up. Either part
    // missing gives 400, while a course without a name leaves an empty line.
    if (!course || !overall) return refuse(400, 'Nothing to report')
    return pdfReport('Academic Report', [course.name ?? '', `Overall performance: ${overall.total} %`])
  },
})

service('user-service', {
  'GET /v1/users/:user/about/certification': ({ world }, { user }) => certificatesOf(world, user),
  'GET /v1/enterprise/{enterprise}/student/:student/about/certification': ({ world }, { student }) =>
    certificatesOf(world, student),
  'GET /v1/course/performance-overview': (call) => coursesOf(call, call.user.id),
  'GET /v1/course/student/:student/performance-overview': (call, { student }) => {
    needStaff(call)
    return coursesOf(call, student)
  },
  'GET /v1/course/:id/performance-overview': (call, { id }) => performance(call, call.user.id, id),
  'GET /v1/course/:id/student/:student/performance-overview': (call, { id, student }) => {
    needStaff(call)
    return performance(call, student, id)
  },
})
