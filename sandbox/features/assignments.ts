/*
 * Handles classroom assignments: staff create them for chosen students, who hand in work that is
 * then marked or reopened. Each assignment carries one work record per student, and those records
 * are changed in place. Because an assignment is announced to many readers, the general message
 * leaves out how single students stand; the staff get that in a message of their own. Routes that
 * name only an assignment use find, which takes the classroom from it and checks the role there.
 */
import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { assignments, type Assignment, type Work } from '../seed/assignments'
import type { Person } from '../seed/people'
import { classrooms } from '../seed/classrooms'
import { attachedFiles } from '../shared/attachedFiles'
import { enterClassroom, tellClassroom } from '../shared/classroom'
import { nameOf, viewContact } from '../shared/people'

/**
 * Called without a work it gives the neutral state, all flags false. That serves the general
 * message as well as a viewer, such as a teacher, who has no work in the assignment.
 */
const viewWork = ({ submission, absent, evaluation, resubmit }: Partial<Work> = {}) => ({
  submitted: !!submission,
  submission,
  absent: !!absent,
  evaluated: !!evaluation,
  evaluation,
  resubmit,
})

/** What everybody hears: how a student stands is left open in it. */
const plain = ({ students, ...fields }: Assignment) => ({
  ...fields,
  studentsSubmited: students.filter(
    ({ submission, evaluation, absent }) => submission ?? (evaluation && !absent),
  ).length,
  ...viewWork(),
})

/** Students see how they stand themselves. */
const view = (assignment: Assignment, viewer: Person) => ({
  ...plain(assignment),
  ...viewWork(assignment.students.find(({ user }) => user === viewer.id)),
})

const viewStudent = (world: World, { id, totalScore }: Assignment, work: Work) => ({
  id: id * 1000 + work.user,
  assignmentID: id,
  user: viewContact(world, work.user),
  totalScore,
  ...viewWork(work),
})

/**
 * The role is checked against the classroom stored in the assignment, since these addresses don't
 * name one.
 */
function find(call: Call, id: number, ...roles: string[]): Assignment {
  const assignment = assignments(call.world).need(id, 'Assignment not found')
  needRole(call, 'classroom', assignment.classroomID, ...roles)
  return assignment
}

/** Its students and the staff of the classroom. */
function readers(world: World, { classroomID, students }: Assignment) {
  // Staff means each member who isn't a follower. Followers are reached only through the
  // assignment's own list, so classmates it wasn't sent to hear nothing.
  const staff = members(world)
    .in('classroom', classroomID)
    .filter(({ role }) => role !== 'FOLLOWER')
  return [...staff, ...students].map(({ user }) => user)
}

/**
 * With gone set the same message tells the apps to drop the assignment.
 */
function tellAssignment({ world }: Call, assignment: Assignment, gone = false) {
  tell(world, readers(world, assignment), 'classroom_assignment', () => ({
    classroomID: assignment.classroomID,
    assignment: plain(assignment),
    delete: gone,
  }))
}

/**
 * Call it after the work has been changed, since both messages and the answer are built from its
 * present state.
 */
function tellStudent({ world }: Call, assignment: Assignment, work: Work) {
  const student = viewStudent(world, assignment, work)
  // Takes the students back out of the readers, so that marks and submissions of one student don't
  // reach the others.
  const staff = readers(world, assignment).filter(
    (user) => !assignment.students.some((one) => one.user === user),
  )
  tell(world, staff, 'classroom_assignment_student', () => ({ classroomID: assignment.classroomID, student }))
  // The student gets the general form, which carries the new count of submissions but not the
  // mark.
  tell(world, [work.user], 'classroom_assignment', () => ({
    classroomID: assignment.classroomID,
    assignment: plain(assignment),
    delete: false,
  }))
  return student
}

/**
 * Returns the stored record itself, so changes to it need no saving step.
 */
const workOf = ({ students }: Assignment, user: number): Work =>
  students.find((work) => work.user === user) ?? refuse(404, 'Student not found')

/** A local time that the app sends with or without a "Z". */
const moment = (call: Call, text: string) => call.when(text.replace(/Z$/, '')).toISOString().slice(0, 19)

service('classroom-service', {
  'GET /v1/classroom/:id/assignments/:index/:size': (call, { id, ...at }) => {
    enterClassroom(call, id)
    const isStudent = members(call.world).get('classroom', id, call.user.id)?.role === 'FOLLOWER'
    // Students see just the assignments sent to them, while other members see all of the
    // classroom's.
    const rows = assignments(call.world)
      .where(
        ({ classroomID, students }) =>
          classroomID === id && (!isStudent || students.some(({ user }) => user === call.user.id)),
      )
      .toSorted((a, b) => b.time.localeCompare(a.time))
    return page(rows, at, (row) => view(row, call.user))
  },
  'POST /v2/classroom/:id/assignment': (call, { id }) => {
    enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    const { world } = call
    // Anything but the text "true" makes the assignment an offline one.
    const offline = call.text('online') !== 'true'
    const students: Work[] = []
    // Reads sendTo[0], sendTo[1] and so on up to the first missing index. Each must be a student
    // of this classroom, and one who isn't refuses the request before anything is stored.
    for (let at = 0; call.field(`sendTo[${at}].userID`) !== undefined; at++) {
      const user = Number(call.text(`sendTo[${at}].userID`))
      if (members(world).get('classroom', id, user)?.role !== 'FOLLOWER') refuse(400, 'Not a student here')
      students.push({ user })
    }
    if (!students.length) refuse(400, 'Students are required')
    const assignment = assignments(world).add({
      id: world.newId(),
      classroomID: id,
      title: call.text('title'),
      description: call.note('description'),
      online: !offline,
      scoreExist: call.text('scoreExist') === 'true',
      totalScore: Number(call.text('tScore')),
      time: world.time(),
      submissionDate: moment(call, call.text('sDate')),
      gracePeriod: { type: call.text('gracePeriod.type'), value: Number(call.text('gracePeriod.value')) },
      files: attachedFiles(call),
      students,
    })
    // Comes after the add, so readers hear only of an assignment that exists.
    tellAssignment(call, assignment)
    tellClassroom(world, classrooms(world).need(id, 'Classroom not found'))
    return view(assignment, call.user)
  },
  'DELETE /v1/assignments/:id': (call, { id }) => {
    const assignment = find(call, id, 'ADMIN', 'BROADCASTER')
    // Announced while the assignment is still stored; the readers are worked out from its students
    // and classroom.
    tellAssignment(call, assignment, true)
    assignments(call.world).delete(id)
    return { message: 'Deleted successfully' }
  },

  'GET /v1/assignments/:id/students/:index/:size': (call, { id, ...at }) => {
    const assignment = find(call, id, 'ADMIN', 'BROADCASTER', 'ANALYST')
    return page(assignment.students, at, (work) => viewStudent(call.world, assignment, work))
  },
  'GET /v1/assignments/:id/participants/pdf': (call, { id }) => {
    const assignment = find(call, id, 'ADMIN', 'BROADCASTER', 'ANALYST')
    const lines = assignment.students.map(({ user, submission, absent, evaluation }) => {
      const state = evaluation
        ? `${evaluation.score}/${assignment.totalScore}`
        : absent
          ? 'Absent'
          : submission
            ? 'Submitted'
            : '-'
      return `${nameOf(call.world, user)}: ${state}`
    })
    return pdfReport(assignment.title, lines)
  },
  'PUT /v1/assignments/:id/students/:student/evaluate': (call, { id, student }) => {
    const assignment = find(call, id, 'ADMIN', 'BROADCASTER')
    const work = workOf(assignment, student)
    const score = Number(call.note('score'))
    // The check is written as a negation so that NaN, which fails every comparison, is refused as
    // well. Where the assignment has no scores, the value isn't limited.
    if (!(score >= 0 && score <= assignment.totalScore) && assignment.scoreExist) refuse(400, 'Wrong score')
    work.absent = call.field('absent') === true
    // A mark without a submission still counts as submitted in the general view, unless the
    // student is absent.
    work.evaluation = { score, description: call.note('description') }
    return tellStudent(call, assignment, work)
  },
  'PUT /v1/assignments/:id/students/:student/extend/submition': (call, { id, student }) => {
    const assignment = find(call, id, 'ADMIN', 'BROADCASTER')
    const work = workOf(assignment, student)
    // Clearing the submission is what lets the student hand in again, as the submit route refuses
    // while one is there. The old mark goes too, so the work shows as not evaluated.
    Object.assign(work, {
      resubmit: moment(call, call.text('resubmitTime')),
      submission: undefined,
      evaluation: undefined,
      absent: false,
    } satisfies Partial<Work>)
    return tellStudent(call, assignment, work)
  },
  'PUT /v1/assignments/:id/submit': (call, { id }) => {
    const assignment = find(call, id, 'FOLLOWER')
    const { world, user } = call
    const work = workOf(assignment, user.id)
    if (work.submission) refuse(400, 'Already submitted')
    const { type, value } = assignment.gracePeriod
    // Type '0' counts the value in hours, any other type in days: a value of 2 gives 7_200_000 ms
    // or 172_800_000 ms.
    const grace = value * (type === '0' ? 1 : 24) * 3_600_000
    // A personal extension replaces the common deadline, and the grace period is added to either.
    // The "Z" is needed because stored times are UTC without a zone.
    const end = Date.parse(`${work.resubmit ?? assignment.submissionDate}Z`) + grace
    // Handing in exactly at the end still passes.
    if (world.now().getTime() > end) refuse(400, 'Assignment expired')
    const files = attachedFiles(call)
    const description = call.note('description')
    // Either a file or some text is enough, but text made of blanks alone doesn't count.
    if (!files.length && !description.trim()) refuse(400, 'Nothing to hand in')
    // Set before the messages below, so the staff see the work and the count includes it.
    work.submission = { description, files, time: world.time() }
    tellStudent(call, assignment, work)
    tellClassroom(world, classrooms(world).need(assignment.classroomID, 'Classroom not found'), [user.id])
    return view(assignment, user)
  },
})
