/*
 * Manages organisations with their teams, pictures and bank details, and gives staff the courses,
 * payments and students that belong to them. Changes to an existing organisation pass needManager
 * first, which also hands over the record. The account routes share a chain: needAccounts checks
 * the reader and returns the organisation, and coursesOf turns it into the published courses that
 * limit what is found. A place in a team is kept twice, in members and as organizationID on the
 * person, so code that adds or removes people must change both.
 */
import type { Call } from '../kernel/call'
import { keep } from '../kernel/files'
import { members, needRole } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { writeSheet } from '../kernel/spreadsheet'
import { courses } from '../seed/courses'
import { enterprise, platformID } from '../seed/enterprise'
import { organizations } from '../seed/organizations'
import { payments } from '../seed/payments'
import { people } from '../seed/people'
import { bankOf } from '../shared/bank'
import { tellCourse, viewCourse } from '../shared/course'
import { needManager, tellOrganization, viewOrganization } from '../shared/organization'
import { file, roleOf, viewContact } from '../shared/people'
import { viewPayment } from '../shared/payments'

const one = ({ world, viewer }: Call, { id }: { id: number }) =>
  viewOrganization(world, organizations(world).need(id, 'Organization not found'), viewer)

/**
 * Compares the times as texts, which gives the order in time as long as they share one format with
 * the year first.
 */
const newest = (a: { time: string }, b: { time: string }) => b.time.localeCompare(a.time)

/** Who reads what the students of an organisation, or of all, have paid. */
function needAccounts(call: Call): number {
  // A missing organizationID becomes 0, which coursesOf takes as no limit.
  const organization = Number(call.query.get('organizationID') ?? 0)
  const reads = ['OWNER', 'ADMIN', 'ANALYST', 'FINANCE_MANAGER']
  // One of these roles on the platform passes whatever the organisation; other users need one of
  // them in the organisation they ask for.
  if (!reads.includes(call.user.role)) needRole(call, 'organization', organization, ...reads)
  return organization
}

/**
 * Drafts are left out, so the payments and students of a course in draft do not show up in the
 * lists built on this.
 */
const coursesOf = ({ world }: Call, organization: number) =>
  courses(world).where((course) => !course.draft && (!organization || course.organization === organization))

service('settings-service', {
  'GET /v1/enterprise/organization/:id': one,
  'GET /public/v1/enterprise/organization/:id': one,
  'GET /v1/enterprise/{enterprise}/organization/:index/:size': ({ world, user }, at) => {
    if (user.role === 'USER') refuse(403, 'Access denied')
    const all = [...organizations(world).values()].toSorted(newest)
    return page(all, at, (organization) => viewOrganization(world, organization, user))
  },
  'POST /v1/enterprise/{enterprise}/organization': (call, { enterprise: institution }) => {
    const { world, user } = call
    // On the platform itself a newcomer has one, and runs it.
    const isNewcomer = institution === platformID && user.role === 'USER' && !user.organizationID
    if (!isNewcomer && !['OWNER', 'ADMIN'].includes(user.role)) refuse(403, 'Access denied')
    const chosen = call.field('teamMembers')
    // Checked before the organisation is added, so a request without a list leaves nothing behind.
    if (!Array.isArray(chosen)) return refuse(400, 'teamMembers is required')
    // The newcomer joins the list as ADMIN, so the loop below gives them membership and
    // organizationID in the same way as the others.
    const team = isNewcomer ? [...chosen, { role: 'ADMIN', userID: user.id }] : chosen
    const organization = organizations(world).add({
      id: world.newId(),
      name: call.text('name'),
      description: call.text('description'),
      time: world.time(),
      availableCourseCategories: enterprise.availableCourseCategories,
    })
    for (const { role, userID } of team as { role: string; userID: number }[]) {
      const person = people(world).need(userID, 'User not found')
      members(world).add({ scope: 'organization', of: organization.id, user: userID, role })
      // The newcomer test above reads this field, so a plain user who has an organisation cannot
      // create another.
      person.organizationID = organization.id
      tell(world, [userID], 'team_member', () => ({ role, organizationID: organization.id }))
    }
    tellOrganization(world, organization)
    return viewOrganization(world, organization, user)
  },
  'PUT /v1/enterprise/organization/:id': (call, { id }) => {
    const organization = needManager(call, id)
    Object.assign(organization, { name: call.text('name'), description: call.text('description') })
    tellOrganization(call.world, organization)
    return viewOrganization(call.world, organization, call.user)
  },
  'DELETE /v2/enterprise/{enterprise}/organization/:id': (call, { id }) => {
    const { world } = call
    const organization = needManager(call, id)
    // Stands before the first change: if it refuses, nobody has been told and nothing is deleted.
    call.confirm()
    // Sent while the courses and the team are still in place, as the loops below take them away.
    tellOrganization(world, organization, true)
    for (const course of courses(world).where((found) => found.organization === id)) {
      tellCourse(world, course, undefined, true)
      courses(world).delete(course.id)
    }
    for (const { user } of members(world).in('organization', id)) {
      members(world).remove({ scope: 'organization', of: id, user })
      const person = people(world).need(user, 'User not found')
      // Cleared after the membership and before the message, so roleOf works from a person who has
      // already left the organisation.
      person.organizationID = undefined
      tell(world, [user], 'team_member', () => ({ role: roleOf(world, person) }))
    }
    organizations(world).delete(id)
    return { message: 'Deleted successfully' }
  },
  'POST /v1/enterprise/organization/:id/profile-pic': (call, { id }) => {
    const organization = needManager(call, id)
    organization.picture = keep(call.world, call.file('photo', 'image/'))
    tellOrganization(call.world, organization)
    return file(organization.picture)
  },
  'DELETE /v1/enterprise/organization/:id/profile-pic': (call, { id }) => {
    const organization = needManager(call, id)
    organization.picture = undefined
    tellOrganization(call.world, organization)
    return { message: 'Profile picture removed successfully' }
  },
})

service('classroom-service', {
  'GET /v2/organization/:id/course/:index/:size': (call, { id, ...at }) => {
    // The role in the organisation goes before the one on the platform, which counts just for
    // people who are not members. A FOLLOWER there is refused whatever their platform role.
    const role = members(call.world).get('organization', id, call.user.id)?.role ?? call.user.role
    if (!['OWNER', 'ADMIN', 'ANALYST'].includes(role)) refuse(403, 'Access denied')
    const category = call.query.get('category')
    const found = coursesOf(call, id).filter((course) => !category || course.category === category)
    return page(found.toSorted(newest), at, (course) =>
      viewCourse(call.world, course, call.user, call.query.get('currency')),
    )
  },
  'GET /v1/org/:id/payments/bank-details': (call, { id }) => needManager(call, id).bank ?? {},
  'POST /v1/org/:id/payments/bank-details': (call, { id }) => (needManager(call, id).bank = bankOf(call)),

  // What students have paid
  'POST /v3/enterprise/{enterprise}/payments/history/:index/:size': (call, at) => {
    // A courseID outside this set finds no payments; it is not refused.
    const mine = new Set(coursesOf(call, needAccounts(call)).map(({ id }) => id))
    // 0 means no filter, and a missing parameter becomes 0.
    const [course, student] = ['courseID', 'studentID'].map((key) => Number(call.query.get(key) ?? 0))
    const from = call.when(call.text('from')).getTime()
    // Below, a minute is added and the bound is exclusive. A last day of the 5th becomes 23:59,
    // then midnight of the 6th, so a payment at 23:59:30 on the 5th still counts.
    const end = call.when(`${call.text('to')}T23:59`).getTime()
    const found = payments(call.world).where(({ courseID, user, time }) => {
      const paid = Date.parse(`${time}Z`)
      const fits = (!course || course === courseID) && (!student || student === user)
      return fits && mine.has(courseID) && paid >= from && paid < end + 60_000
    })
    return page(found.toSorted(newest), at, (payment) => viewPayment(call.world, payment))
  },
  'POST /v3/enterprise/{enterprise}/payments/export/excel': (call) => {
    // Called for its refusal alone. The rows come with the request in the shape of viewPayment,
    // and the sheet keeps their order.
    needAccounts(call)
    if (!Array.isArray(call.body)) return refuse(400, 'Bad Request')
    const rows = call.body as ReturnType<typeof viewPayment>[]
    return writeSheet([
      ['Student', 'Register Number', 'Course', 'Amount', 'Currency', 'Mode', 'Paid On'],
      ...rows.map(({ user, course, paidAmount, currency, paymentMode, time }) => [
        `${user.firstName}`,
        user.regNo ?? '',
        course?.name ?? '',
        paidAmount,
        currency,
        paymentMode,
        time,
      ]),
    ])
  },
  'GET /v4/enterprise/{enterprise}/course/all': (call) =>
    coursesOf(call, needAccounts(call)).map(({ id, name }) => ({ id, name })),
})

service('user-service', {
  'GET /v1/enterprise/{enterprise}/students/{text}/:index/:size': (call, { text, ...at }) => {
    const course = Number(call.query.get('courseID') ?? 0)
    const mine = coursesOf(call, needAccounts(call)).filter(({ id }) => !course || id === course)
    const students = mine.flatMap(({ id }) => members(call.world).in('course', id))
    // A set, because a person who follows two of the courses occurs twice in students. Other roles
    // in a course do not count as students.
    const ids = new Set(students.filter(({ role }) => role === 'FOLLOWER').map(({ user }) => user))
    const found = people(call.world).where(
      ({ id, firstName, lastName, username, phone }) =>
        ids.has(id) && matches(text, firstName, lastName, username, phone),
    )
    // The country code is taken to be the first three characters, a plus and two digits: +9112345
    // becomes +91 and 12345.
    return page(found, at, ({ id, phone }) => ({
      ...viewContact(call.world, id),
      phone: phone && { countryCode: phone.slice(0, 3), phone: phone.slice(3) },
    }))
  },
})
