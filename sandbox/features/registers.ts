/*
 * Keeps the registers of students and tutors: paged lists, search, a spreadsheet of tutors and the
 * removal of a tutor. The routes call students or tutors, where office first checks the caller and
 * reads the wanted organisation; the people found are then shaped for the response. The number
 * from tutorNumber ties the tutor search, the export and the removal together, and struckOut
 * remembers who was removed.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { writeSheet } from '../kernel/spreadsheet'
import { perWorld } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { courses } from '../seed/courses'
import { people, type Person } from '../seed/people'
import { keepsRegisters } from '../shared/people'

/** Entries that were taken out of the tutors' register. */
const struckOut = perWorld(() => new Set<string>())

/**
 * Refuses a plain USER without an organisation. Returns the organisation to filter by, or
 * undefined for no filter, which is also what a missing, zero or unreadable id gives.
 */
function office(call: Call) {
  if (call.user.role === 'USER' && !call.user.organizationID) refuse(403, 'Access denied')
  return Number(call.query.get('organizationID')) || undefined
}

const named = <T extends { id: number; name: string }>({ id, name }: T) => ({ id, name })

/**
 * A membership whose classroom no longer exists adds nothing to the list, as the empty array
 * vanishes in flatMap.
 */
const classroomsOf = ({ world }: Call, user: number, role: string) =>
  members(world)
    .of('classroom', user)
    .filter((member) => member.role === role)
    .flatMap(({ of }) => classrooms(world).get(of) ?? [])

const coursesOf = ({ world }: Call, user: number) =>
  members(world)
    .of('course', user)
    .flatMap(({ of }) => courses(world).get(of) ?? [])

const belongs = (call: Call, { id }: Person, organization?: number) =>
  !organization || coursesOf(call, id).some((course) => course.organization === organization)

const contact = ({ firstName, lastName, phone, username }: Person) => ({
  firstName,
  lastName,
  phone,
  email: username,
})

/**
 * Here id is the register number and userID the person's id. Each course lists only those
 * classrooms the student follows that belong to it.
 */
const viewStudent = (call: Call) => (person: Person) => ({
  ...contact(person),
  id: person.regNo,
  userID: person.id,
  courses: coursesOf(call, person.id).map((course) => ({
    ...named(course),
    classrooms: classroomsOf(call, person.id, 'FOLLOWER')
      .filter(({ courseID }) => courseID === course.id)
      .map(named),
  })),
})

/**
 * Person 7 becomes TR-7. struckOut holds numbers in this form, so changing it means changing both
 * sides of the comparison.
 */
const tutorNumber = ({ id }: Person) => `TR-${id}`
const viewTutor = (call: Call) => (person: Person) => ({
  ...contact(person),
  id: tutorNumber(person),
  classrooms: classroomsOf(call, person.id, 'BROADCASTER').map(named),
})

const isFound = ({ firstName, lastName, username, phone }: Person, text?: string) =>
  !text || matches(text, firstName, lastName, username, phone)

/** The newest first. */
function students(call: Call, text?: string): Person[] {
  const organization = office(call)
  return people(call.world)
    .where((one) => !!one.regNo && isFound(one, text) && belongs(call, one, organization))
    .toReversed()
}

function tutors(call: Call, text?: string): Person[] {
  const organization = office(call)
  const [start, end] = ['startDate', 'endDate'].map((name) => call.query.get(name))
  // Whoever taught in these days: each tutor has taken the last class so many days ago.
  const taught = ({ id }: Person) => call.world.daysAgo((id * 3) % 20).slice(0, 10)
  // The days filter only when both start and end are given; with just one of them, every tutor
  // passes that test.
  return people(call.world).where(
    (one) =>
      !!one.tutorProfile &&
      one.role === 'USER' &&
      !struckOut(call.world).has(tutorNumber(one)) &&
      isFound(one, text) &&
      belongs(call, one, organization) &&
      (!start || !end || (taught(one) >= start && taught(one) <= end)),
  )
}

/**
 * Turns a search without a result into a 400, so the views get a person in any case.
 */
const known = <T>(found: T | undefined): T => found ?? refuse(400, 'Invalid Register Number')

service('settings-service', {
  'GET /v1/enterprise/{enterprise}/students/all/:index/:size': (call, at) =>
    page(students(call), at, viewStudent(call)),
  'GET /v1/enterprise/{enterprise}/students/all/{text}/:index/:size': (call, { text, ...at }) =>
    page(students(call, text), at, viewStudent(call)),
  'GET /v1/enterprise/{enterprise}/students/all/search/{text}': (call, { text }) =>
    viewStudent(call)(known(students(call).find(({ regNo }) => regNo === text))),

  'GET /v1/enterprise/{enterprise}/tutor/register/:index/:size': (call, at) =>
    page(tutors(call), at, viewTutor(call)),
  'GET /v1/enterprise/{enterprise}/tutor/{text}/:index/:size': (call, { text, ...at }) =>
    page(tutors(call, text), at, viewTutor(call)),
  'GET /v1/enterprise/{enterprise}/tutor/search/{text}': (call, { text }) =>
    viewTutor(call)(known(tutors(call).find((one) => tutorNumber(one) === text))),
  'GET /v1/enterprise/{enterprise}/tutor/register/export/excel': (call) =>
    writeSheet([
      ['Register No.', 'Name', 'Email', 'Phone'],
      ...tutors(call).map((one) => [
        tutorNumber(one),
        `${one.firstName} ${one.lastName}`,
        one.username ?? '',
        one.phone ?? '',
      ]),
    ]),
  'DELETE /v2/enterprise/{enterprise}/tutor/{number}': (call, { number }) => {
    if (!keepsRegisters(call.world, call.user)) refuse(403, 'Access denied')
    call.confirm()
    // Tutors already struck out are missing from this list, so removing the same one twice gives
    // 404. The person stays in the people table and only disappears from the register.
    if (!tutors(call).some((one) => tutorNumber(one) === number)) refuse(404, 'Tutor not found')
    struckOut(call.world).add(number)
    return { message: 'Deleted successfully' }
  },
})
