/*
 * Manages the tutors of a classroom and the reviews that are written about tutors. Being a tutor
 * in a classroom is a membership with the role BROADCASTER, whereas a review belongs to a person
 * with a tutor profile and isn't tied to a classroom. The full tutor list joins the two, adding
 * the caller's own rating to each tutor. Adding or removing a tutor tells the classroom, while
 * changes to reviews are only answered to the caller.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { matches, page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { people } from '../seed/people'
import { tutorReviews, type TutorReview } from '../seed/tutorReviews'
import { enterClassroom, tellClassroom } from '../shared/classroom'
import { roleOf, viewContact, viewPerson } from '../shared/people'

const tutorsOf = ({ world }: Call, id: number) =>
  members(world)
    .in('classroom', id)
    .filter(({ role }) => role === 'BROADCASTER')

/**
 * Sends the contact with its id under the key userID.
 */
function view(call: Call, user: number) {
  const { id, ...person } = viewContact(call.world, user)
  return { userID: id, ...person }
}

/**
 * The tutor isn't part of the result: the lists that use this are each about one tutor, either
 * named in the path or the caller, as with my-reviews.
 */
const viewReview =
  ({ world }: Call) =>
  ({ id, author, stars, message, time }: TutorReview) => ({
    id,
    author: viewPerson(world, author),
    stars,
    message,
    time,
  })

service('classroom-service', {
  'GET /v1/users/:me/channel/:id/broadcaster/:index/:size': (call, { id, ...at }) => {
    enterClassroom(call, id)
    return page(tutorsOf(call, id), at, ({ user }) => view(call, user))
  },
  'POST /v1/users/:me/channel/:id/broadcaster/:tutor': (call, { id, tutor }) => {
    const classroom = enterClassroom(call, id, 'ADMIN')
    const { world } = call
    people(world).need(tutor, 'User not found')
    // Any membership blocks this, so a student of the classroom has to be removed before becoming
    // its tutor. The next step relies on refuse not returning.
    if (members(world).get('classroom', id, tutor)) refuse(400, 'Already a member')
    members(world).add({ scope: 'classroom', of: id, user: tutor, role: 'BROADCASTER', time: world.time() })
    tellClassroom(world, classroom)
    return view(call, tutor)
  },
  'DELETE /v1/users/:me/channel/:id/broadcaster/:tutor': (call, { id, tutor }) => {
    const classroom = enterClassroom(call, id, 'ADMIN')
    const member = members(call.world).get('classroom', id, tutor)
    // Members with another role get the same 404 as strangers, so students and admins can't be
    // removed through this route.
    if (member?.role !== 'BROADCASTER') return refuse(404, 'Tutor not found')
    // The tutor is told by id while still a member; the second call, after the removal, refreshes
    // the classroom.
    tellClassroom(call.world, classroom, [tutor], true)
    members(call.world).remove(member)
    tellClassroom(call.world, classroom)
    return { message: 'Deleted sucessfully' }
  },
  'GET /v2/classroom/:id/find-people/add-tutor/{text}/:index/:size': (call, { id, text, ...at }) => {
    enterClassroom(call, id, 'ADMIN')
    const found = people(call.world).where(({ firstName, lastName, username }) =>
      matches(text, firstName, lastName, username),
    )
    return page(found, at, (person) => ({
      ...viewContact(call.world, person.id),
      role: members(call.world).get('classroom', id, person.id)?.role ?? 'GUEST',
      archive: false,
    }))
  },
  'GET /v1/clg_course/:id/staffs': (call, { id }) => {
    enterClassroom(call, id, 'ADMIN')
    // Lists everybody with a tutor profile, members or not. The role follows the account, USER
    // giving Lecturer and anything else Head of department, while courseRole follows the classroom
    // and is GUEST outside it.
    return people(call.world)
      .where(({ tutorProfile }) => !!tutorProfile)
      .map((person) => ({
        ...viewPerson(call.world, person.id),
        role: person.role === 'USER' ? 'Lecturer' : 'Head of department',
        courseRole: members(call.world).get('classroom', id, person.id)?.role ?? 'GUEST',
      }))
  },

  'GET /v1/classroom/:id/tutors/all': (call, { id }) => {
    enterClassroom(call, id)
    const tutors = tutorsOf(call, id).map(({ user }) => {
      const { profilePic, ...names } = viewPerson(call.world, user)
      // Only the caller's review counts here. Without one the tutor shows a rating of 0 and an
      // empty text, and 0 can't be a real rating because stars start at 1.
      const mine = tutorReviews(call.world).find((row) => row.tutor === user && row.author === call.user.id)
      return { ...names, profilePhoto: profilePic, myRating: mine?.stars ?? 0, myReview: mine?.message ?? '' }
    })
    return { body: tutors, length: tutors.length }
  },
  'POST /v1/tutor/:tutor/reviews': (call, { tutor }) => {
    const { world, user } = call
    const stars = Number(call.field('stars'))
    if (!people(world).get(tutor)?.tutorProfile) refuse(404, 'Tutor not found')
    // Lets whole stars through only: '4' was turned into 4 and passes, while 0, 4.5 and the NaN of
    // a missing field are refused.
    if (![1, 2, 3, 4, 5].includes(stars)) refuse(400, 'stars has to be from 1 to 5')
    // A second review by the same author for the same tutor takes over the id of the first, with
    // new stars, text and time.
    const old = tutorReviews(world).find((row) => row.tutor === tutor && row.author === user.id)
    const review = tutorReviews(world).add({
      id: old?.id ?? world.newId(),
      tutor,
      author: user.id,
      stars,
      message: call.note('message'),
      time: world.time(),
    })
    return { stars, reviews: viewReview(call)(review) }
  },
  'DELETE /v1/tutor/reviews/:id': (call, { id }) => {
    const review = tutorReviews(call.world).need(id, 'Review not found')
    // Authors may delete their own review; for others it takes the role ADMIN or OWNER, which
    // comes from the user and not from a classroom membership.
    const isOffice = ['ADMIN', 'OWNER'].includes(roleOf(call.world, call.user))
    if (review.author !== call.user.id && !isOffice) refuse(403, 'Access denied')
    tutorReviews(call.world).delete(id)
    return { message: 'Deleted successfully' }
  },
  'GET /v1/enterprise/{enterprise}/tutor/:tutor/reviews/:index/:size': (call, { tutor, ...at }) =>
    page(
      tutorReviews(call.world).where((row) => row.tutor === tutor),
      at,
      viewReview(call),
    ),
  'GET /v1/enterprise/{enterprise}/my-reviews/:index/:size': (call, at) =>
    page(
      tutorReviews(call.world).where((row) => row.tutor === call.user.id),
      at,
      viewReview(call),
    ),
})
