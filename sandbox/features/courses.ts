/*
 * Finds, lists, pins, joins and deletes courses. Lookups by id or code pass through `find`, which
 * hides drafts from outsiders, and lists start from the caller's memberships in `joined`, from the
 * marketplace in `offered` or from a text search. Courses are shown through `view`, which fits
 * them to the viewer and the currency in the query. Handlers that change something check access
 * first, and a deletion is announced before the row goes.
 */
import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courses, free, type Course } from '../seed/courses'
import { tellCourse, viewCourse } from '../shared/course'
import { enrol } from '../shared/courseStudents'

/** A draft exists only for those who work on it. */
function find({ world, viewer }: Call, id: number): Course {
  // A hidden draft gives the same answer as a course that does not exist, so an outsider cannot
  // tell the two apart. Membership in any role is enough to see it.
  const course = courses(world).need(id, 'Course not found')
  const hidden = course.draft && !members(world).get('course', id, viewer?.id)
  return hidden ? refuse(404, 'Course not found') : course
}

const newest = (a: Course, b: Course) => b.time.localeCompare(a.time)

/**
 * Takes the call first, so that `view(call)` can be handed to `page` as the function that shapes
 * each row.
 */
const view = (call: Call) => (course: Course) =>
  viewCourse(call.world, course, call.viewer, call.query.get('currency'))

const ofOrganization = ({ query }: Call) => {
  // A missing id, 0 and text that is no number all end up falsy here, and then courses of every
  // organization pass.
  const wanted = Number(query.get('organizationID') ?? 0)
  return ({ organization }: Course) => !wanted || organization === wanted
}

/**
 * Starts from memberships, and the empty array drops those whose course is no longer found.
 * `draft` picks one side: false gives published courses alone, true gives drafts alone, so no list
 * built on this mixes them.
 */
const joined = (call: Call, user: number, draft = false) =>
  members(call.world)
    .of('course', user)
    .flatMap(({ of }) => courses(call.world).get(of) ?? [])
    .filter((course) => !!course.draft === draft && ofOrganization(call)(course))
    .toSorted(newest)

/** Where a course is found by its id, the code from an invitation ("c_401") serves as well. */
const byCode = (call: Call, { code }: { code: string }) => {
  // "c_401" gives 401, and any other single letter before the underscore does too. A code of
  // another shape leaves `id` undefined, and the lookup is made with NaN.
  const [, id] = /^[a-z]_(\d+)$/i.exec(code) ?? []
  return view(call)(find(call, Number(id)))
}
const byId = (call: Call, { id }: { id: number }) => view(call)(find(call, id))
const byName = (call: Call, { name }: { name: string }) =>
  view(call)(courses(call.world).find(({ uName }) => uName === name) ?? refuse(404, 'Course not found'))

const pin =
  (pinned: boolean) =>
  (call: Call, { id }: { id: number }) => {
    const course = find(call, id)
    // The pin is written on the membership that `needRole` returns and not on the course, so it
    // holds for this user alone. `tellCourse` is accordingly given just this user.
    needRole(call, 'course', id).pinned = pinned
    tellCourse(call.world, course, [call.user.id])
    return view(call)(course)
  }

const offered = (call: Call, fits: (course: Course) => boolean) => {
  const category = call.query.get('category')
  // Courses the viewer already belongs to are left out, whatever the role. The public route comes
  // through here too, where there may be no viewer, hence the optional id.
  const isMember = ({ id }: Course) => members(call.world).get('course', id, call.viewer?.id)
  return courses(call.world)
    .where((row) => row.marketPlace && !row.draft && (!category || row.category === category) && fits(row))
    .filter((row) => !isMember(row))
    .toSorted(newest)
}

const suggestedBy = (call: Call, { id, ...at }: { id: number; index: number; size: number }) =>
  page(
    offered(call, ({ organization }) => organization === id),
    at,
    view(call),
  )

service('classroom-service', {
  'GET /v1/course/:id': byId,
  'GET /public/v1/course/:id': byId,
  'GET /v1/course/{code}': byCode,
  'GET /public/v1/course/{code}': byCode,
  'GET /v1/enterprise/{enterprise}/course/u/{name}': byName,
  'GET /public/v1/enterprise/{enterprise}/course/u/{name}': byName,

  'GET /v2/enterprise/{enterprise}/course/:index/:size': (call, at) =>
    page(joined(call, call.user.id), at, view(call)),
  'GET /v1/enterprise/{enterprise}/student/:user/course/:index/:size': (call, { user, ...at }) =>
    page(joined(call, user), at, view(call)),
  'GET /v2/enterprise/{enterprise}/course/pin/:index/:size': (call, at) => {
    const pinned = ({ id }: Course) => members(call.world).get('course', id, call.user.id)?.pinned
    return page(joined(call, call.user.id).filter(pinned), at, view(call))
  },
  'GET /v2/enterprise/{enterprise}/course/suggestion/:index/:size': (call, at) =>
    page(
      offered(call, () => true),
      at,
      view(call),
    ),
  'GET /v2/enterprise/{enterprise}/course/{text}/:index/:size': (call, { text, ...at }) => {
    const { world, user } = call
    // A draft is not found by search, even by its own members. A published course outside the
    // marketplace is found by its members alone. `open` may yield a membership instead of a
    // boolean, which is why the search turns it into one.
    const open = ({ id, marketPlace, draft }: Course) =>
      !draft && (marketPlace || members(world).get('course', id, user.id))
    const found = courses(world).where((row) => matches(text, row.name) && !!open(row))
    return page(found.toSorted(newest), at, view(call))
  },
  'GET /v2/organization/:id/course/suggest/:index/:size': suggestedBy,
  'GET /public/v2/organization/:id/course/suggest/:index/:size': suggestedBy,

  // For the pickers of forms.
  'GET /v1/enterprise/{enterprise}/course/picker': (call) =>
    joined(call, call.user.id).map(({ id, name }) => ({ id, name })),
  'POST /v1/users/course/:id/role/members': (call, { id }) => {
    needRole(call, 'course', id)
    // `roles` comes unchecked from the body. If it is not an array, no member passes the filter
    // and the answer is an empty list.
    const roles = call.field('roles')
    return members(call.world)
      .in('course', id)
      .filter(({ role }) => Array.isArray(roles) && roles.includes(role))
      .map(({ user }) => user)
  },

  'GET /v1/course/:id/pin': pin(true),
  'GET /v1/course/:id/unpin': pin(false),

  'GET /v1/course/:id/join': (call, { id }) => {
    const { world, user } = call
    const course = find(call, id)
    // Comes before the price check, so a member of a paid course hears of the membership and not
    // of the price.
    if (members(world).get('course', id, user.id)) refuse(400, 'Already a member')
    if (course.paymentPlan !== free || course.draft) refuse(403, 'This course is not free')
    enrol(world, course, [user.id])
    return { course: view(call)(course) }
  },

  'GET /v2/enterprise/{enterprise}/course/draft/:index/:size': (call, at) =>
    page(joined(call, call.user.id, true), at, view(call)),
  'GET /v1/enterprise/{enterprise}/course/draft/count': (call) => ({
    length: joined(call, call.user.id, true).length,
  }),
  'GET /v1/course/:id/draft': (call, { id }) => {
    needRole(call, 'course', id)
    const course = find(call, id)
    // A published course is refused here even to its own members, since this route serves drafts.
    return course.draft ? view(call)(course) : refuse(404, 'Course not found')
  },
  'DELETE /v2/course/:id': (call, { id }) => {
    // Runs before the role check, so an outsider asking for a draft gets 404 and learns nothing of
    // it.
    const course = find(call, id)
    needRole(call, 'course', id, 'ADMIN', 'OWNER')
    call.confirm()
    // Must come before the deletion, while the course and its data are still there to tell about.
    tellCourse(call.world, course, undefined, true)
    courses(call.world).delete(id)
    return { message: 'Course deleted successfully' }
  },
  'DELETE /v1/course/:id/draft': (call, { id }) => {
    const course = find(call, id)
    needRole(call, 'course', id, 'ADMIN')
    // Keeps this route from deleting a published course; the other one also lets an OWNER in and
    // calls `confirm` first.
    if (!course.draft) refuse(400, 'The course is published')
    tellCourse(call.world, course, undefined, true)
    courses(call.world).delete(id)
    return { message: 'Deleted successfully' }
  },
})
