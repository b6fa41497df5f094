/*
 * Serves the admission form: staff who pass the office check look a student up by email or phone,
 * then admit a new or known one. Admission settles the person first, stores the address under that
 * person's id, and joins a course only when one is named. Two further routes answer whether a
 * course is full and whether a student already belongs to it. All of it works on the shared world,
 * and refuse ends a request at the point where a rule fails.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courses, live } from '../seed/courses'
import { password, people, type Person } from '../seed/people'
import { addresses } from '../seed/profiles'
import { addressOf, placeOf } from '../shared/address'
import { enrol, tellStudent } from '../shared/courseStudents'
import { file, keepsRegisters } from '../shared/people'

const needOffice = ({ world, user }: Call) => {
  if (!keepsRegisters(world, user)) refuse(403, 'Access denied')
}

/** A student as the admission form takes them over. */
function viewKnown({ world }: Call, person: Person | undefined) {
  // A person without a registration number gets the same 404 as nobody at all, so the form can
  // only take over people who were registered as students.
  if (!person?.regNo) return refuse(404, 'Student not found')
  // The username doubles as the email. The phone is cut after three characters, so "+100555"
  // becomes "+10" and "0555", and the blood group is computed from the id rather than read from
  // the person.
  const { id, firstName, lastName, username, phone, gender, birthDate, picture } = person
  return {
    generalDetails: {
      id,
      firstName,
      lastName,
      email: username,
      phone: phone && { countryCode: phone.slice(0, 3), phone: phone.slice(3) },
      gender: gender?.toUpperCase(),
      bloodGroup: ['A+', 'B+', 'O+'][id % 3],
      birthDate,
      profilePicture: file(picture),
      address: addressOf(world, id) ?? undefined,
    },
  }
}

/**
 * Both duplicate checks come before the id is drawn and the person added, so a refusal leaves no
 * half-made account. The phone is optional and is compared only when given.
 */
function newStudent(call: Call, phone?: string): Person {
  const { world } = call
  // Lower case is the stored form. The email lookup lowers its input too, and would miss accounts
  // saved with capitals.
  const username = call.text('generalDetails.email').toLowerCase()
  if (people(world).find((one) => one.username === username)) refuse(400, 'Email Already taken')
  if (phone && people(world).find((one) => one.phone === phone)) refuse(400, 'Phone Already taken')
  // The registration number is derived from this id: 998_012 gives "GR-12". It is also what lets
  // viewKnown find the student later.
  const id = world.newId()
  return people(world).add({
    id,
    firstName: call.text('generalDetails.firstName'),
    lastName: call.text('generalDetails.lastName'),
    username,
    phone,
    password,
    role: 'USER',
    regNo: `GR-${id - 998_000}`,
    gender: call.note('generalDetails.gender'),
    birthDate: call.note('generalDetails.birthDate'),
  })
}

/**
 * Expects a student who already exists, and refuses a second membership of the same course before
 * anything is changed.
 */
function join(call: Call, student: number) {
  const { world } = call
  const course = courses(world).need(Number(call.text('courseDetails.courseID')), 'Course not found')
  if (members(world).get('course', course.id, student)) refuse(400, 'Already a member of this course')
  const at = (field: string) => call.note(`courseDetails.paymentPlan.${field}`)
  // Only a live course with a fee insists on a plan: both dates and a fee that is a number other
  // than zero. Number turns blank text into 0 and other text into NaN, and both count as missing.
  if (course.courseType === live && course.fee && !(at('planStart') && at('planEnd') && Number(at('fee'))))
    refuse(400, 'A plan is required')
  // Enrolling must come first, because the plan below is written onto the membership and the "!"
  // there relies on finding it.
  enrol(world, course, [student])
  if (!at('planStart')) return
  members(world).get('course', course.id, student)!.plan = {
    planStart: `${at('planStart')}T00:00:00`,
    planEnd: `${at('planEnd')}T18:29:59`,
    planExpiry: `${at('planStart')}T00:00:00`,
  }
  // Sent after the plan is set, so the student isn't told before the membership is complete.
  tellStudent(world, course, student)
}

service('classroom-service', {
  'GET /v1/course/:id/subscriber-limit/check': ({ world }, { id }) => {
    const { maxSubscribersAllowed: most } = courses(world).need(id, 'Course not found')
    const students = members(world)
      .in('course', id)
      .filter(({ role }) => role === 'FOLLOWER').length
    // A limit of 0 or none means unlimited. With a limit of 30, the 30th follower already makes
    // this true; other roles aren't counted.
    return { maximumReached: !!most && students >= most }
  },
  'GET /v1/course/:id/subscriber/:student/check': ({ world }, { id, student }) => ({
    courseMember: !!members(world).get('course', id, student),
  }),
})

service('user-service', {
  'GET /v1/enterprise/{enterprise}/student/email/{email}': (call, { email }) => {
    needOffice(call)
    return viewKnown(
      call,
      people(call.world).find(({ username }) => username === email.toLowerCase()),
    )
  },
  'GET /v1/enterprise/{enterprise}/student/phone/{number}': (call, { number }) => {
    // The number is compared as a whole with the stored phone, which newStudent saves with its
    // country code, so the code has to be part of the address.
    needOffice(call)
    return viewKnown(
      call,
      people(call.world).find(({ phone }) => phone === number),
    )
  },
  'POST /v1/enterprise/{enterprise}/student/admission': (call) => {
    needOffice(call)
    const { world } = call
    const number = call.note('generalDetails.phone.phone')
    // The country code is asked for only when there is a number, so a form without a phone passes.
    const phone = number ? `${call.text('generalDetails.phone.countryCode')}${number}` : undefined
    // Resolved before newStudent runs, so an error here can't leave a new account behind.
    const { town } = placeOf(world, Number(call.text('generalDetails.address.town')))
    const isKnown = call.text('studentAlreadyExists') === 'true'
    const student = isKnown
      ? people(world).need(Number(call.text('userID')), 'Student not found')
      : newStudent(call, phone)
    addresses(world).add({
      id: student.id,
      town: town.id,
      streetAddress: call.note('generalDetails.address.streetAddress'),
      postCode: call.note('generalDetails.address.postCode'),
    })
    if (call.note('courseDetails.courseID')) join(call, student.id)
    return isKnown ? {} : { username: student.username, password }
  },
})
