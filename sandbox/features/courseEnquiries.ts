/*
 * Takes enquiries about a course from visitors and lets course staff answer, remark on, enrol or
 * delete them. A new enquiry starts as "new"; staff move it to contacted, accepted or declined,
 * and the last two are final for the status route. New enquiries, status changes and enrolments
 * are sent to the non-followers of the course in the same shape the routes return. Enrolling also
 * ties the enquiry to an account, which is created when none matches.
 */
import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { enquiries, type Enquiry } from '../seed/courseEnquiries'
import { courses } from '../seed/courses'
import { password, people } from '../seed/people'
import { enrol } from '../shared/courseStudents'
import { viewPerson } from '../shared/people'

const staff = ['ADMIN', 'OWNER', 'COURSE_MANAGER', 'BROADCASTER', 'ANALYST']

/**
 * Remarks are left out because they have their own paged route. An enquiry without an account has
 * user 0, so no person is looked up and profilePic stays undefined.
 */
function view(world: World, record: Enquiry) {
  const { user, remarks: _, ...enquiry } = record
  const { profilePic } = user ? viewPerson(world, user) : {}
  return { ...enquiry, userID: user, profilePic }
}

/** The enquiries of a course are for its staff. */
function find(call: Call, { id, enquiry }: { id: number; enquiry: number }): Enquiry {
  needRole(call, 'course', id, ...staff)
  const found = enquiries(call.world).need(enquiry, 'Enquiry not found')
  return found.courseID === id ? found : refuse(404, 'Enquiry not found')
}

function told({ world }: Call, enquiry: Enquiry) {
  const readers = members(world)
    .in('course', enquiry.courseID)
    .filter(({ role }) => role !== 'FOLLOWER')
  // Built once before sending, so all readers and the caller get the same view.
  const shown = view(world, enquiry)
  tell(
    world,
    readers.map(({ user }) => user),
    'course_enquiry',
    () => shown,
  )
  return shown
}

const isFinal = ({ status }: Enquiry) => status === 'offer_accepted' || status === 'offer_declined'
/**
 * "new" is missing on purpose of the status route: an enquiry cannot be set back to it.
 */
const answers = ['contacted', 'offer_accepted', 'offer_declined'] as const

function ask(call: Call, { id }: { id: number }) {
  const { world, viewer } = call
  // A draft course answers as if it did not exist, so an enquiry cannot reveal it.
  if (courses(world).need(id, 'Course not found').draft) refuse(404, 'Course not found')
  // The fallback to an empty object turns a missing phone into a refusal instead of a crash. Code
  // "+1" and number "5550100" are stored as "+15550100"; spaces or dashes are refused.
  const { countryCode, phone } = (call.field('phone') ?? {}) as Record<string, unknown>
  if (!/^\+\d+$/.test(String(countryCode)) || !/^\d+$/.test(String(phone)))
    refuse(400, 'Invalid phone number')
  told(
    call,
    enquiries(world).add({
      id: world.newId(),
      courseID: id,
      user: viewer?.id ?? 0,
      firstName: call.text('firstName'),
      lastName: call.text('lastName'),
      email: call.text('email'),
      phone: `${String(countryCode)}${String(phone)}`,
      status: 'new',
      time: world.time(),
      remarks: [],
    }),
  )
  return { message: 'Enquiry added successfully' }
}

/** Whoever has no account yet gets one with the enrolment. */
function accountOf({ world }: Call, { user, firstName, lastName, email, phone }: Enquiry): number {
  // The 0 of an anonymous enquiry is falsy, so the search moves on to an account whose username
  // equals the email exactly. This avoids a second account for someone who already has one.
  const known = user || people(world).find(({ username }) => username === email)?.id
  return (
    known ||
    people(world).add({
      id: world.newId(),
      firstName,
      lastName,
      username: email,
      phone,
      password,
      role: 'USER',
    }).id
  )
}

const newest = (a: Enquiry, b: Enquiry) => b.time.localeCompare(a.time)

service('classroom-service', {
  'POST /v2/course/:id/enquiry': ask,
  'POST /public/v1/course/:id/enquiry': ask,

  'GET /v1/course/:id/enquiry/:index/:size': (call, { id, ...at }) => {
    needRole(call, 'course', id, ...staff)
    const own = enquiries(call.world).where(({ courseID }) => courseID === id)
    return page(own.toSorted(newest), at, (enquiry) => view(call.world, enquiry))
  },
  'PUT /v1/course/:id/enquiry/:enquiry': (call, at) => {
    const enquiry = find(call, at)
    const status = answers.find((one) => one === call.field('status')) ?? refuse(400, 'Invalid status')
    // Sending the same final status again is allowed; changing to a different one is not.
    if (isFinal(enquiry) && status !== enquiry.status) refuse(400, 'The enquiry is closed')
    enquiry.status = status
    return told(call, enquiry)
  },
  'POST /v1/course/:id/enquiry/:enquiry/subscriber/add': (call, at) => {
    const enquiry = find(call, at)
    // Must come before enrol, which needs the account id. Storing it on the enquiry also means a
    // repeated call finds the same person.
    enquiry.user = accountOf(call, enquiry)
    enquiry.status = 'offer_accepted'
    enrol(call.world, courses(call.world).need(at.id, 'Course not found'), [enquiry.user])
    told(call, enquiry)
    return { message: 'added successfully' }
  },
  'DELETE /v1/course/:id/enquiry/:enquiry': (call, at) => {
    const { id } = find(call, at)
    // find admits all course staff, but deleting is kept to these two roles.
    needRole(call, 'course', at.id, 'ADMIN', 'COURSE_MANAGER')
    enquiries(call.world).delete(id)
    return { message: 'Deleted successfully' }
  },

  'GET /v1/course/:id/enquiry/:enquiry/remarks/:index/:size': (call, { index, size, ...at }) =>
    page(find(call, at).remarks, { index, size }, (remark) => remark),
  'POST /v1/course/:id/enquiry/:enquiry/remarks': (call, at) => {
    const enquiry = find(call, at)
    const message = call.note('message') || refuse(400, 'message is required')
    const remark = { id: call.world.newId(), message, time: call.world.time() }
    // Remarks are put in front, so the paged list is newest first without sorting.
    enquiry.remarks.unshift(remark)
    return remark
  },
})
