/*
 * Pages through the reviews of a course, takes one from a follower and lets its author or an admin
 * of the course remove it. A post goes through `rate`, which folds the stars into an average and a
 * count kept on the course itself, so no request adds up the reviews. A removed review stays as a
 * row without its message and drops out of the listing. `tellCourse` runs after the rows have
 * changed.
 */
import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { courseReviews, type Review } from '../seed/courseReviews'
import { courses, type Course } from '../seed/courses'
import { tellCourse } from '../shared/course'
import { viewPerson } from '../shared/people'

const view =
  (world: World) =>
  ({ id, author, stars, message, time }: Review) => ({
    id,
    stars,
    message,
    time,
    author: viewPerson(world, author),
  })

const newest = (a: Review, b: Review) => b.time.localeCompare(a.time)

function listed({ world }: Call, { id, ...at }: { id: number; index: number; size: number }) {
  courses(world).need(id, 'Course not found')
  const rows = courseReviews(world).where(({ courseID, removed }) => courseID === id && !removed)
  return page(rows.toSorted(newest), at, view(world))
}

/** The new average, with the stars of one student in place of those given before. */
function rate(course: Course, stars: number, before: number | undefined) {
  // The average times the count gives back the sum of stars. With 4 from 3 ratings, changing a 3
  // into a 5 gives 4 * 3 + 5 - 3 = 14, and 14 / 3 is kept as 4.7.
  const sum = course.stars * course.ratedUsers + stars - (before ?? 0)
  // Has to come before the division, which needs the new count. A student who rates again replaces
  // stars and adds nobody.
  if (before === undefined) course.ratedUsers++
  course.stars = Math.round((sum / course.ratedUsers) * 10) / 10
}

service('classroom-service', {
  'GET /v1/course/:id/reviews/:index/:size': listed,
  'GET /public/v1/course/:id/reviews/:index/:size': listed,

  'POST /v2/course/:id/review': (call, { id }) => {
    const { world, user } = call
    const course = courses(world).need(id, 'Course not found')
    needRole(call, 'course', id, 'FOLLOWER')
    const stars = Number(call.field('stars'))
    // A number sent as text passes, while fractions and NaN are not in the list and are refused.
    if (![1, 2, 3, 4, 5].includes(stars)) refuse(400, 'Invalid stars')
    // Removed reviews are found too: their stars still count in the average, so a new post must
    // replace them.
    const old = courseReviews(world).find(({ courseID, author }) => courseID === id && author === user.id)
    rate(course, stars, old?.stars)
    const review = courseReviews(world).add({
      id: old?.id ?? world.newId(),
      courseID: id,
      author: user.id,
      stars,
      message: call.note('message'),
      time: world.time(),
    })
    tellCourse(world, course)
    return { stars, reviews: view(world)(review) }
  },
  'DELETE /v1/course/reviews/:review': (call, { review: id }) => {
    const { world, user } = call
    const review = courseReviews(world).need(id, 'Review not found')
    const isAdmin = members(world).get('course', review.courseID, user.id)?.role === 'ADMIN'
    if (!isAdmin && review.author !== user.id) refuse(403, 'Access denied')
    Object.assign(review, { removed: true, message: '' })
    tellCourse(world, courses(world).need(review.courseID, 'Course not found'), [review.author])
    return { message: 'Deleted successfully' }
  },
})
