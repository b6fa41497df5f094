/*
 * Creates and edits classrooms, and answers the lookups that go with the form: courses to create
 * in, currencies and people with a tutor profile. Both writing routes read the common fields
 * through one function, so the same number checks hold for a new classroom and an existing one.
 * Creating needs a role in the course, editing needs ADMIN in the classroom itself. A new
 * classroom is stored first, because its members and resources refer to its id, and is announced
 * last.
 */
import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { classrooms, type Classroom } from '../seed/classrooms'
import { courses, office } from '../seed/courses'
import { people } from '../seed/people'
import { tellClassroom, viewClassroom } from '../shared/classroom'
import { rates } from '../shared/course'
import { viewContact } from '../shared/people'
import { takeResources } from '../shared/resources'

/**
 * Takes digits only: '12' gives 12 and '0' gives 0, while '', '-1', '1.5' and undefined are
 * refused with 400.
 */
const count = (value: unknown) =>
  /^\d+$/.test(String(value)) ? Number(value) : refuse(400, 'Enter a valid number')
/**
 * Anything but an array counts as an empty list, so a form may leave these fields out.
 */
const ids = (value: unknown): number[] => (Array.isArray(value) ? value.map(Number) : [])

/** What the form of a classroom says, new or not. */
function typed(call: Call): Partial<Classroom> {
  const { duration } = call.body as { duration: { value: string; type: string } }
  return {
    name: call.text('name'),
    maxSubscribersAllowed: count(call.field('maxSubscribers')),
    maxNOfClasses: count(call.field('maxNOfClasses')),
    tutorPaymentPerClass: count(call.field('tutorPaymentPerClass')),
    tutorPaymentCurrency: call.note('tutorPaymentCurrency'),
    liveClass: { duration: { value: count(duration.value), type: duration.type } },
    courseCode: call.note('courseCode'),
  }
}

service('classroom-service', {
  'POST /v1/classroom': (call) => {
    const { world, user } = call
    const courseID = Number(call.field('courseID'))
    needRole(call, 'course', courseID, 'ADMIN', 'OWNER', 'COURSE_MANAGER')
    // A syllabusID that is missing, 0 or not numeric ends up undefined, and disableLiveClass is
    // set only by a literal true, not by the text 'true'.
    const classroom = classrooms(world).add({
      ...(typed(call) as Classroom),
      id: world.newId(),
      courseID,
      createdBy: user.id,
      time: world.time(),
      stars: 0,
      ratedUsers: 0,
      disableLiveClass: call.field('disableLiveClass') === true,
      syllabusID: Number(call.field('syllabusID')) || undefined,
    })
    const join = (role: string) => (who: number) => {
      // Whoever is a member already keeps the role they have, so the order of the calls below
      // decides between roles.
      if (members(world).get('classroom', classroom.id, who)) return
      people(world).need(who, 'User not found')
      members(world).add({ scope: 'classroom', of: classroom.id, user: who, role, time: world.time() })
    }
    // The strongest claim goes first: the creator stays ADMIN even if listed among the tutors, and
    // a user sent as both tutor and subscriber becomes BROADCASTER.
    join('ADMIN')(user.id)
    for (const { user: who, role } of office) join(role)(who)
    ids(call.field('tutors')).forEach(join('BROADCASTER'))
    ids(call.field('subscribers')).forEach(join('FOLLOWER'))
    takeResources(world, ids(call.field('resources')), classroom.id, user.id)
    tellClassroom(world, classroom)
    return viewClassroom(world, classroom, user)
  },
  'PUT /v1/classroom/:id': (call, { id }) => {
    needRole(call, 'classroom', id, 'ADMIN')
    const classroom = classrooms(call.world).need(id, 'Classroom not found')
    // The arguments are evaluated before Object.assign writes, so a refused number leaves the
    // classroom untouched. Fields outside the form, such as courseID, stay as they are.
    Object.assign(classroom, typed(call), {
      credit: call.note('credit'),
      elective: call.field('elective') === true,
    })
    tellClassroom(call.world, classroom)
    return viewClassroom(call.world, classroom, call.user)
  },

  'GET /v1/enterprise/{enterprise}/course/all': (call) =>
    members(call.world)
      .of('course', call.user.id)
      .filter(({ role }) => ['ADMIN', 'OWNER', 'COURSE_MANAGER'].includes(role))
      .flatMap(({ of }) => {
        const course = courses(call.world).get(of)
        // An empty list makes flatMap drop the row, which covers drafts and memberships whose
        // course isn't found.
        if (!course || course.draft) return []
        const students = members(call.world)
          .in('course', of)
          .filter(({ role }) => role === 'FOLLOWER')
        return [{ id: course.id, name: course.name, subscribers: students.length }]
      }),
  'GET /v1/users/:me/payments/enterprise/{enterprise}/currencies-supported': () => Object.keys(rates),
  'GET /v1/course/:id/find-people/add-tutor/{text}/:index/:size': (call, { id, text, ...at }) => {
    needRole(call, 'course', id, 'ADMIN', 'OWNER', 'COURSE_MANAGER')
    const found = people(call.world).where(
      ({ firstName, lastName, username, tutorProfile }) =>
        !!tutorProfile && matches(text, firstName, lastName, username),
    )
    return page(found, at, (person) => {
      // This route sends the picture as profilePhoto, so the old key is taken out of the rest.
      const { profilePic: profilePhoto, ...rest } = viewContact(call.world, person.id)
      return { ...rest, profilePhoto }
    })
  },
})
