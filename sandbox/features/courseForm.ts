/*
 * Creates and changes courses from the course form and serves the certificate templates with a
 * preview. The form arrives with numbers that may be text, a fee in a chosen currency and days as
 * the device wrote them; one reader turns all this into stored course fields for both creating and
 * changing. Creating then adds what the form does not decide, such as the id, the creator and the
 * first members. Both paths end by telling the course about the change and returning its view.
 */
import type { Call } from '../kernel/call'
import { stamp } from '../kernel/clock'
import { members, needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import { courses, office, recorded, type Course } from '../seed/courses'
import { rates, tellCourse, viewCourse } from '../shared/course'

/**
 * The preview looks a template up by value and prints its name, so "ribbon" appears as "Ribbon".
 */
const templates = [
  { name: 'Classic', value: 'classic' },
  { name: 'Ribbon', value: 'ribbon' },
  { name: 'Modern', value: 'modern' },
]

type Typed = string | number | undefined
interface Form {
  fee: Typed
  currency: string
  maxSubscribers: Typed
  customCategory: boolean
  daysInWeek: number[]
  duration: { type: 'Hour' | 'Minute'; value: Typed }
  semester: { semesterToAdd: { name: string; start: string; end: string }[] }
  feeDiscount: { discount: Typed; type: 0 | 1 }
  otherFeeCategories: { id: Typed; fee: Typed }[]
}

/**
 * An empty or missing value counts as 0 and "12.5" gives 12.5; signs, a trailing dot and other
 * text are refused.
 */
const number = (value: Typed) =>
  /^(\d+(\.\d+)?)?$/.test(String(value ?? '')) ? Number(value ?? 0) : refuse(400, 'Enter a valid number')

/** A day of the device, or what was stored before, named as UTC. */
function dayOf(call: Call, text: string): string {
  // An empty day stays empty instead of becoming an invalid date. Ten characters, as in
  // "2024-05-01", are a bare day and are read through call.when; longer text already carries a
  // time.
  if (!text) return ''
  return stamp((text.length === 10 ? call.when(text) : new Date(text)).getTime())
}

/** What the form of a course says. */
function typed(call: Call): Partial<Course> {
  const { maxSubscribers, daysInWeek, duration, semester, fee, currency, ...more } =
    call.body as unknown as Form
  const { customCategory: _, otherFeeCategories, feeDiscount, ...rest } = more
  // Fees are stored in rupees, rounded to whole ones. A fee of 10 at a rate of 0.0125 becomes 800;
  // a currency without a rate is taken as rupees.
  const inRupees = Math.round(number(fee) / (rates[currency] ?? 1))
  // A fee category that already has an id keeps it, and one with a blank id gets a new one.
  // Removal works by these ids, so they must stay stable across edits.
  return {
    ...rest,
    name: call.text('name'),
    fee: inRupees,
    feeDiscount: { type: feeDiscount.type, discount: number(feeDiscount.discount) },
    maxSubscribersAllowed: number(maxSubscribers),
    liveClass: {
      daysInWeek: daysInWeek,
      duration: { type: duration.type, value: number(duration.value) },
    },
    semesters: semester.semesterToAdd.map((one) => ({
      ...one,
      start: dayOf(call, one.start),
      end: dayOf(call, one.end),
    })),
    otherFeeCategories: otherFeeCategories.map((one) => ({
      ...one,
      id: Number(one.id) || call.world.newId(),
      fee: number(one.fee),
    })),
  }
}

function create(call: Call, more: Partial<Course>) {
  const { world, user } = call
  const fields = typed(call)
  // Drawn before the record is built because uName ends in it.
  const id = world.newId()
  const name = fields.name ?? ''
  // The keys after the two spreads override whatever the form sent under the same names. With id
  // 42, "Maths & Physics 101" gets the uName "maths-physics-101-42"; the id keeps equal names
  // apart. Recorded courses also start with an empty learning path.
  const course = courses(world).add({
    ...(fields as Course),
    ...more,
    id,
    uName: `${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}-${id}`,
    organization: Number(call.query.get('organizationID')) || undefined,
    time: world.time(),
    createdBy: user.id,
    stars: 0,
    ratedUsers: 0,
    ...(fields.courseType === recorded && {
      learningPath: { id: world.newId(), type: 0, name: '', contents: [] },
    }),
  })
  const join = (who: number, role: string) => {
    // Someone who is already a member keeps the role they have.
    if (!members(world).get('course', id, who))
      members(world).add({ scope: 'course', of: id, user: who, role, time: world.time() })
  }
  // The creator joins first, so a creator who is also in the office list stays ADMIN.
  join(user.id, 'ADMIN')
  office.forEach(({ user: who, role }) => join(who, role))
  tellCourse(world, course)
  return viewCourse(world, course, user)
}

function change(call: Call, id: number) {
  needRole(call, 'course', id, 'ADMIN', 'OWNER')
  const course = courses(call.world).need(id, 'Course not found')
  // typed finishes before anything is assigned, so an invalid number leaves the stored course
  // unchanged.
  Object.assign(course, typed(call))
  tellCourse(call.world, course)
  return viewCourse(call.world, course, call.user)
}

/**
 * Gives true or refuses, which is why the routes can chain create behind it. A tutor profile is
 * enough without a staff role.
 */
const forStaff = ({ user }: Call) =>
  ['OWNER', 'ADMIN'].includes(String(user.role)) || !!user.tutorProfile || refuse(403, 'Access denied')

service('classroom-service', {
  'POST /v1/enterprise/{enterprise}/course': (call) => forStaff(call) && create(call, {}),
  'POST /v1/enterprise/{enterprise}/course/draft': (call) => forStaff(call) && create(call, { draft: true }),
  'POST /v1/program/:program/batch': (call, { program }) => {
    // The role is needed in the program, as the course does not exist yet.
    needRole(call, 'program', program)
    return create(call, { programID: program })
  },
  'POST /v1/program/:program/batch/draft': (call, { program }) => {
    needRole(call, 'program', program)
    return create(call, { programID: program, draft: true })
  },
  'POST /v1/course/:id': (call, { id }) => change(call, id),
  'PUT /v1/course/:id/draft': (call, { id }) => change(call, id),
  'POST /v1/course/:id/fee-category': (call, { id }) => {
    needRole(call, 'course', id, 'ADMIN', 'OWNER')
    const course = courses(call.world).need(id, 'Course not found')
    const gone = call.field('categoryIDs') as number[]
    // A course without categories stays without them, and ids that match nothing are ignored.
    course.otherFeeCategories = course.otherFeeCategories?.filter((one) => !gone.includes(one.id))
    return { message: 'Removed' }
  },

  'GET /v2/enterprise/{enterprise}/course/certificate/template': () => templates,
  'POST /public/v1/enterprise/{enterprise}/certificate/:id/pdf-preview': (call) =>
    pdfReport('Certificate', [
      `This certifies that ${call.text('firstName')}${call.text('lastName')} has completed ${call.text('courseName')}.`,
      `Grade: ${call.text('grade')}`,
      `Template: ${templates.find(({ value }) => value === call.text('template'))?.name}`,
    ]),
})
