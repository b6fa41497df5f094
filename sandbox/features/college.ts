/*
 * Builds a college out of the records that courses use: departments have programs, a program has
 * batches, which are courses with a programID, a batch has sections, and a section has subjects,
 * which are classrooms with a collegeClassroomID. The first service answers for departments and
 * programs, the second for batches and everything below. In the second, the caller's role is
 * checked in the program, batch or section named in the path before anything is read or changed.
 * Changes to a section go to its members, and changes to its students go to its active staff.
 */
import type { Call } from '../kernel/call'
import { seedFile } from '../kernel/files'
import { members, needRole, type Member } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { classrooms, type Classroom } from '../seed/classrooms'
import {
  departments,
  programs,
  sections,
  semesters,
  type Department,
  type Program,
  type Section,
  type Subject,
} from '../seed/college'
import { courses, office } from '../seed/courses'
import { people } from '../seed/people'
import { accessEnd } from '../shared/archive'
import { tellClassroom, viewClassroom } from '../shared/classroom'
import { viewCourse } from '../shared/course'
import { file, viewContact, viewPerson } from '../shared/people'

type At = { index: number; size: number }
/**
 * Routes without {text} leave text undefined, which the listings treat as no search.
 */
type Listed = At & { id: number; text?: string }

/**
 * Used for its refusal: an account with the role USER doesn't get past the call, and the returned
 * true can be ignored.
 */
const runsCollege = ({ user }: Call) => user.role !== 'USER' || refuse(403, 'Access denied')
const attends = ({ role, archive }: Member) => role === 'FOLLOWER' && !archive
/**
 * Not the opposite of attends: an archived member is neither a student nor staff, whatever the
 * role.
 */
const teaches = ({ role, archive }: Member) => role !== 'FOLLOWER' && !archive

/**
 * The picture goes out as logo. Without one, seedFile isn't called and file gets the empty value.
 */
const viewDepartment = ({ id, name, time, picture, vision, mission }: Department) => ({
  id,
  name,
  time,
  vision,
  mission,
  logo: file(picture && seedFile(picture)),
})

/**
 * The role in the program wins. Someone without a membership there gets the role of their account,
 * so an account with ADMIN reads ADMIN.
 */
const viewProgram = (call: Call, program: Program) => ({
  ...program,
  role: members(call.world).get('program', program.id, call.user.id)?.role ?? call.user.role,
})

service('settings-service', {
  'GET /v2/enterprise/{enterprise}/programs': (call) =>
    members(call.world)
      .of('program', call.user.id)
      .flatMap(({ of }) => programs(call.world).get(of) ?? [])
      .map((program) => viewProgram(call, program)),
  'GET /v1/enterprise/{enterprise}/department': (call) => {
    runsCollege(call)
    // With an organizationID the answer is an empty list, but the check above still refuses a USER
    // first.
    return call.query.get('organizationID') ? [] : [...departments(call.world).values()].map(viewDepartment)
  },
  'GET /v1/enterprise/department/:id': ({ world }, { id }) =>
    viewDepartment(departments(world).need(id, 'Department not found')),
  'GET /v1/department/:id/program': (call, { id }) =>
    programs(call.world)
      .where(({ departmentID }) => departmentID === id)
      .map((program) => viewProgram(call, program)),
  'GET /v1/department/:id/staff/member': ({ world }, { id }) => {
    const { hod, staff } = departments(world).need(id, 'Department not found')
    // The head comes first and is recognised by id. Only an account role of ADMIN is shown as
    // such; any other, and a user who isn't found, reads TUTOR.
    return [hod, ...staff].map((user) => ({
      ...viewPerson(world, user),
      role: people(world).get(user)?.role === 'ADMIN' ? 'ADMIN' : 'TUTOR',
      hod: user === hod,
    }))
  },
  'GET /v1/department/program/:id': (call, { id }) =>
    viewProgram(call, programs(call.world).need(id, 'Program not found')),
  'GET /v1/program/:id/team/member': (call, { id }) => {
    needRole(call, 'program', id, 'ADMIN')
    const { departmentID } = programs(call.world).need(id, 'Program not found')
    return members(call.world)
      .in('program', id)
      .filter(teaches)
      .map(({ user, role }) => {
        // For a member of the department with the role ADMIN this leads to 'Department ADMIN'; for
        // others departmentTeamRole stays undefined.
        const inDepartment = members(call.world).get('department', departmentID, user)
        return {
          ...viewPerson(call.world, user),
          role,
          departmentTeamMember: !!inDepartment,
          departmentTeamRole: inDepartment && `Department ${inDepartment.role}`,
        }
      })
  },
})

/**
 * A batch without a draft field counts as not a draft: !!undefined is false, which equals the
 * default. Passing true turns the list over to drafts only.
 */
const batchesOf = (call: Call, program: number, draft = false) => {
  needRole(call, 'program', program)
  return courses(call.world)
    .where((course) => course.programID === program && !!course.draft === draft)
    .toSorted((a, b) => b.time.localeCompare(a.time))
}
/**
 * Takes its parameter type from viewCourse, so it follows along when that signature changes.
 */
const batch = (call: Call) => (course: Parameters<typeof viewCourse>[1]) =>
  viewCourse(call.world, course, call.user)

/**
 * The classTeacher after the spread replaces the stored id with a person, so this result can't be
 * written back as a section.
 */
const viewSection = (call: Call) => (section: Section) => ({
  ...section,
  classTeacher: viewPerson(call.world, section.classTeacher),
})

/**
 * Refuses an unknown section before looking at roles; without roles, any membership that needRole
 * accepts will do. Callers change the returned record in place, so it has to be the stored one.
 */
function enter(call: Call, id: number, ...roles: string[]): Section {
  const section = sections(call.world).need(id, 'Classroom not found')
  needRole(call, 'section', id, ...roles)
  return section
}

/** Its staff hear of it; whoever reads it gets the same record. */
function tellSection(call: Call, section: Section, gone = false) {
  // Takes the members as they are, with no filter by role or archive, whereas tellStudent narrows
  // them to active staff.
  const team = members(call.world).in('section', section.id)
  tell(
    call.world,
    team.map(({ user }) => user),
    'clg_classroom',
    () => ({ classroom: viewSection(call)(section), batchID: section.batchID, delete: gone }),
  )
}

/**
 * The student is viewed by user id, not through the membership, so this works before and after the
 * member is removed.
 */
function tellStudent(call: Call, section: Section, user: number, gone = false) {
  const team = members(call.world).in('section', section.id).filter(teaches)
  tell(
    call.world,
    team.map((member) => member.user),
    'clg_classroom_student',
    () => ({ classroomID: section.id, student: viewContact(call.world, user), delete: gone }),
  )
}

/**
 * The user is looked up even without a text, so a member whose user is missing is refused rather
 * than listed.
 */
const isFound = ({ world }: Call, { user }: Member, text?: string) => {
  const { firstName, lastName, regNo, username } = people(world).need(user, 'User not found')
  return !text || matches(text, firstName, lastName, regNo, username)
}

function inBatch(call: Call, { id, text, ...at }: Listed) {
  needRole(call, 'course', id, 'ADMIN', 'ANALYST', 'COURSE_MANAGER')
  // Archived sections disappear from the batch here, though their records stay.
  const all = sections(call.world).where((row) => row.batchID === id && !row.archive)
  const found = all.filter(({ name }) => !text || matches(text, name))
  // Search and sorting come before paging, so index and size count only rows that match, newest
  // first.
  return page(
    found.toSorted((a, b) => b.time.localeCompare(a.time)),
    at,
    viewSection(call),
  )
}

function subjectsOf(call: Call, { id, text, ...at }: Listed) {
  enter(call, id)
  // A section's subjects are found by collegeClassroomID alone; their courseID names the batch.
  const all = classrooms(call.world).where(({ collegeClassroomID }) => collegeClassroomID === id)
  const found = all.filter(({ name }) => !text || matches(text, name))
  return page(found, at, (one) => viewClassroom(call.world, one, call.user))
}

function studentsOf(call: Call, { id, text, ...at }: Listed) {
  enter(call, id, 'ADMIN', 'ANALYST', 'BROADCASTER')
  const all = members(call.world).in('section', id).filter(attends)
  return page(
    all.filter((member) => isFound(call, member, text)),
    at,
    ({ user }) => viewContact(call.world, user),
  )
}

/** The students of the batch, with a mark on those who are in the section. */
function candidates(call: Call, { id, text, ...at }: Listed) {
  // The section tells which batch to draw from. Only active students of the batch are offered.
  const { batchID } = enter(call, id, 'ADMIN', 'BROADCASTER')
  const all = members(call.world).in('course', batchID).filter(attends)
  return page(
    all.filter((member) => isFound(call, member, text)),
    at,
    ({ user }) => {
      // Looked up without a filter, so a student archived in the section is still marked as
      // student, and archive shows the stored value.
      const member = members(call.world).get('section', id, user)
      return { ...viewContact(call.world, user), student: !!member, archive: member?.archive ?? '' }
    },
  )
}

/** Users whose ids the app sends; they have to be students of the batch. */
function chosen(call: Call, batchID: number): number[] {
  const ids = call.field('students')
  if (!Array.isArray(ids)) return refuse(400, 'students is required')
  // One id outside the batch refuses the whole request, and both callers run this before they
  // store anything. An empty array is fine and gives a section without students.
  return ids.map((id) =>
    members(call.world).get('course', batchID, Number(id)) ? Number(id) : refuse(400, 'Not in the batch'),
  )
}

function teacher(call: Call): number {
  return people(call.world).need(Number(call.field('classTeacher')), 'Tutor not found').id
}

/**
 * Existing members are left alone, so they keep their role and the first call for a user wins. The
 * check sits inside the loop, so an id that is listed twice is added once.
 */
function addMembers({ world }: Call, scope: Member['scope'], of: number, role: string, users: number[]) {
  for (const user of users) {
    if (!members(world).get(scope, of, user))
      members(world).add({ scope, of, user, role, time: world.time() })
  }
}

function archiveStudent(call: Call, id: number, student: number, archive?: string) {
  const section = enter(call, id, 'ADMIN', 'BROADCASTER')
  const member = members(call.world).get('section', id, student)
  // The test for a missing member has to come first, because attends takes the member apart. Staff
  // and students already archived get the same 404.
  if (!member || !attends(member)) return refuse(404, 'Student not found')
  tellStudent(call, section, student, true)
  // Without a value the membership is deleted. An empty string would count as no value too, so the
  // archive route depends on accessEnd giving a non-empty one.
  if (archive) member.archive = archive
  else members(call.world).remove(member)
  return { message: archive ? 'Archived successfully' : 'Removed successfully' }
}

service('classroom-service', {
  'GET /v1/program/:id/batch/:index/:size': (call, { id, ...at }) =>
    page(batchesOf(call, id), at, batch(call)),
  'GET /v1/program/:id/batch/draft/:index/:size': (call, { id, ...at }) =>
    page(batchesOf(call, id, true), at, batch(call)),
  'GET /v1/program/:id/batch/all': (call, { id }) => batchesOf(call, id).map(batch(call)),

  'GET /v2/enterprise/{enterprise}/clg_classroom/:index/:size': (call, at) =>
    page(
      members(call.world)
        .of('section', call.user.id)
        .flatMap(({ of }) => sections(call.world).get(of) ?? [])
        .filter(({ archive }) => !archive),
      at,
      viewSection(call),
    ),
  'GET /v1/batch/:id/clg_classroom/:index/:size': inBatch,
  'GET /v1/batch/:id/clg_classroom/{text}/:index/:size': inBatch,
  'GET /v1/batch/:id/staffs': (call, { id }) => {
    needRole(call, 'course', id, 'ADMIN', 'ANALYST', 'COURSE_MANAGER')
    const staff = members(call.world).in('course', id).filter(teaches)
    return staff.map(({ user }) => viewPerson(call.world, user))
  },
  'GET /v1/batch/:id/semester': (call, { id }) => {
    needRole(call, 'course', id)
    // The semesters are the same for each batch, and their subjects are left out. The renaming
    // keeps the semester's id apart from the batch id of the route.
    return semesters.map(({ id: semester, name }) => ({ id: semester, name }))
  },

  'GET /v1/batch/clg_classroom/:id': (call, { id }) => viewSection(call)(enter(call, id)),
  'POST /v1/batch/:id/clg_classroom': (call, { id: batchID }) => {
    needRole(call, 'course', batchID, 'ADMIN', 'COURSE_MANAGER')
    const { world } = call
    // All input is read before an id is drawn or a record stored, so a bad name, teacher or
    // student leaves nothing behind.
    const [name, classTeacher, students] = [call.text('name'), teacher(call), chosen(call, batchID)]
    const id = world.newId()
    const section = sections(world).add({ id, name, batchID, classTeacher, time: world.time() })
    // The order settles double roles: someone from the office who is also the class teacher keeps
    // the office role, and a class teacher listed among the students stays BROADCASTER.
    for (const { user, role } of office) addMembers(call, 'section', id, role, [user])
    addMembers(call, 'section', id, 'BROADCASTER', [classTeacher])
    addMembers(call, 'section', id, 'FOLLOWER', students)
    tellSection(call, section)
    return viewSection(call)(section)
  },
  'PUT /v1/batch/clg_classroom/:id': (call, { id }) => {
    const section = enter(call, id, 'ADMIN', 'BROADCASTER')
    // Both values are read before either is written, so an unknown teacher doesn't leave a
    // half-changed section.
    Object.assign(section, { name: call.text('name'), classTeacher: teacher(call) })
    // Makes the new class teacher a member if they aren't one yet. The previous one stays in the
    // section with the role they had.
    addMembers(call, 'section', id, 'BROADCASTER', [section.classTeacher])
    tellSection(call, section)
    return viewSection(call)(section)
  },
  'DELETE /v2/batch/clg_classroom/:id': (call, { id }) => {
    const section = enter(call, id, 'ADMIN')
    // Stands before the announcement, so nobody is told of a deletion that wasn't confirmed.
    call.confirm()
    tellSection(call, section, true)
    sections(call.world).delete(id)
    return { message: 'Deleted successfully' }
  },
  'POST /v1/batch/clg_classroom/:id/archive': (call, { id }) => {
    const section = enter(call, id, 'ADMIN')
    // Written before the event is sent, so the section that members receive already shows its end
    // of access.
    section.archive = accessEnd(call)
    tellSection(call, section, true)
    return { message: 'Archived successfully' }
  },
  'GET /v1/clg_classroom/:id/team/member': (call, { id }) => {
    const { batchID, classTeacher } = enter(call, id)
    // Starts from the section's active staff and then looks each one up in the batch. Being in the
    // batch sets batchTeamMember, but only its ADMIN gets a text in batchTeamRole.
    const team = members(call.world).in('section', id).filter(teaches)
    return team.map(({ user, role }) => {
      const inBatchTeam = members(call.world).get('course', batchID, user)
      return {
        ...viewPerson(call.world, user),
        role,
        classTeacher: user === classTeacher,
        batchTeamMember: !!inBatchTeam,
        batchTeamRole: inBatchTeam?.role === 'ADMIN' ? 'College ADMIN' : '',
      }
    })
  },

  'GET /v1/batch/clg_classroom/:id/students/:index/:size': studentsOf,
  'GET /v1/batch/clg_classroom/:id/students/{text}/:index/:size': studentsOf,
  'GET /v1/batch/clg_classroom/:id/students/all/:index/:size': candidates,
  'GET /v1/batch/clg_classroom/:id/students/all/{text}/:index/:size': candidates,
  'POST /v1/batch/clg_classroom/:id/students': (call, { id }) => {
    const section = enter(call, id, 'ADMIN', 'BROADCASTER')
    // Refuses before the first member is added. The events below go out for each chosen id,
    // whether or not it was in the section before.
    const added = chosen(call, section.batchID)
    addMembers(call, 'section', id, 'FOLLOWER', added)
    for (const user of added) tellStudent(call, section, user)
    return { message: 'Added successfully' }
  },
  'DELETE /v1/batch/clg_classroom/:id/students/:student': (call, { id, student }) =>
    archiveStudent(call, id, student),
  'POST /v1/clg_classroom/:id/student/:student/archive': (call, { id, student }) =>
    archiveStudent(call, id, student, accessEnd(call)),

  'GET /v1/batch/clg_classroom/:id/course/:index/:size': subjectsOf,
  'GET /v1/batch/clg_classroom/:id/course/{text}/:index/:size': subjectsOf,
  'GET /v1/program/clg_classroom/:id/subjects': (call, { id }) => {
    enter(call, id)
    // Keyed by the semester's name, so names have to be unique or the later semester would replace
    // the earlier one.
    return { subjects: Object.fromEntries(semesters.map(({ name, subjects }) => [name, subjects])) }
  },
  'POST /v1/program/clg_classroom/:id/subjects': (call, { id }) => {
    const { batchID, classTeacher } = enter(call, id, 'ADMIN', 'BROADCASTER')
    const { world, user } = call
    const semester = semesters.find((one) => one.id === Number(call.field('semesterID')))
    // An unknown or missing semesterID finds no semester, and new Map(undefined) is empty, so each
    // subject asked for is then refused.
    const offered = new Map(semester?.subjects.map((subject) => [subject.id, subject]))
    // A missing list counts as empty, which creates nothing and answers with an empty array.
    const asked = (call.field('subjectList') ?? []) as Subject[]
    // Read once for all subjects; archived students aren't carried over into the new classrooms.
    const students = members(world).in('section', id).filter(attends)
    return asked.map((one) => {
      // Only the id is taken from the request; name and elective come from the subject as the
      // semester offers it.
      const { name, elective } = offered.get(one.id) ?? refuse(400, 'Subject not found')
      // courseID ties the classroom to the batch and collegeClassroomID to the section; subjectsOf
      // finds it by the latter.
      const classroom: Classroom = classrooms(world).add({
        id: world.newId(),
        name,
        elective,
        courseID: batchID,
        collegeClassroomID: id,
        time: world.time(),
        createdBy: user.id,
        stars: 0,
        ratedUsers: 0,
      })
      // As with a new section, the office goes before the class teacher and the students, so an
      // earlier role isn't replaced by a later one.
      for (const { user: who, role } of office) addMembers(call, 'classroom', classroom.id, role, [who])
      addMembers(call, 'classroom', classroom.id, 'BROADCASTER', [classTeacher])
      // Unless this is set, the subject starts with staff only.
      if (call.field('selectStudents'))
        addMembers(
          call,
          'classroom',
          classroom.id,
          'FOLLOWER',
          students.map((member) => member.user),
        )
      // Announced once the members are in place, separately for each subject.
      tellClassroom(world, classroom)
      return viewClassroom(world, classroom, user)
    })
  },
})
