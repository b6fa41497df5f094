/*
 * Builds the picture of a course that one person gets and sends it out when the course changes.
 * The viewer decides the currency, the role and how much of the learning path is shown; viewCourse
 * gathers these into a reader that viewItem carries down the path. The rates also serve the fee
 * calculation, so shown and charged prices convert alike.
 */
import { seedFile } from '../kernel/files'
import { members } from '../kernel/members'
import { tell } from '../kernel/realtime'
import type { World } from '../kernel/world'
import { certificates } from '../seed/certificates'
import { courseFaqs } from '../seed/courseFaqs'
import { courseReviews } from '../seed/courseReviews'
import { free, recorded, type Course } from '../seed/courses'
import type { Person } from '../seed/people'
import { discountIn, ownsModule, viewItem } from './learningPath'
import { file, organizerOf, viewCreator } from './people'

/** What a rupee is worth. */
export const rates: Record<string, number> = { INR: 1, USD: 0.012, EUR: 0.011, GBP: 0.0095, AED: 0.044 }

/**
 * Takes rupees and rounds to two decimals: 999 in USD is 11.988, so 11.99. A missing price stays
 * missing instead of becoming 0. The currency must be a key of rates, which viewCourse ensures
 * beforehand.
 */
const priceIn = (currency: string) => (price: number | undefined) =>
  price === undefined ? undefined : Math.round(price * rates[currency]! * 100) / 100

/**
 * Without a certificate the result is undefined, and spreading that into the view adds no fields.
 */
function viewOwnCertificate(world: World, { id }: Course, viewer?: Person) {
  const own = certificates(world).find(({ courseID, student }) => courseID === id && student === viewer?.id)
  return own && { certificateID: own.id, certificateStatus: own.status }
}

/** A course as one person sees it, with prices in the currency asked for or else in the person's own. */
export function viewCourse(world: World, course: Course, viewer?: Person, asked?: string | null) {
  // The draft and gateway fields are dropped so that they don't reach the viewer; the other three
  // are replaced by resolved forms below.
  const { picture, organization, createdBy, draft: _, gateway: __, ...fields } = course
  // Object.hasOwn keeps inherited names such as "toString" from passing as a currency, which would
  // turn prices into NaN.
  const known = (code?: string | null) => (code && Object.hasOwn(rates, code) ? code : undefined)
  const currency = known(asked) ?? known(viewer?.currency) ?? 'INR'
  const price = priceIn(currency)
  const member = members(world).get('course', course.id, viewer?.id)
  const all = members(world).in('course', course.id)
  // A guest has no membership and so does not teach; without that check he would see unpublished
  // items and assessment questions.
  const teaches = !!member && member.role !== 'FOLLOWER'
  const owns = (module: number) => ownsModule(world, course, viewer?.id, module)
  // One reader serves the whole path, so prices, ownership and progress all refer to the same
  // person.
  const reader = { world, price, currency, teaches, student: viewer?.id, owns }
  const own = courseReviews(world).find(
    ({ courseID, author }) => courseID === course.id && author === viewer?.id,
  )
  // The stored fields come first, so the converted fees and the filtered learning path below
  // overwrite the raw ones.
  return {
    ...fields,
    currency,
    fee: price(course.fee),
    feeDiscount: discountIn(price, course.feeDiscount),
    otherFeeCategories: course.otherFeeCategories?.map((one) => ({ ...one, fee: price(one.fee) })),
    learningPath: course.learningPath && viewItem(course.learningPath, reader),
    ...(course.courseType === recorded && viewOwnCertificate(world, course, viewer)),
    icon: file(picture && (picture.includes('/') ? picture : seedFile(picture))),
    organization: organizerOf(world, organization),
    createdUser: viewCreator(world, createdBy),
    role: member?.role ?? 'GUEST',
    pin: !!member?.pinned,
    myRating: own?.stars ?? 0,
    myReview: own?.message ?? '',
    faq: courseFaqs(world).where(({ courseID }) => courseID === course.id),
    plan: course.paymentPlan === free ? undefined : member?.plan,
    followers: all.filter(({ role }) => role === 'FOLLOWER').length,
    totalBroadcasters: all.filter(({ role }) => role === 'BROADCASTER').length,
  }
}

/** Tells these people, or all members, that a course has changed or is gone. */
export function tellCourse(world: World, course: Course, users?: number[], gone = false) {
  const readers =
    users ??
    members(world)
      .in('course', course.id)
      .map(({ user }) => user)
  // Drafts travel under their own event name. No currency is asked for here, so each recipient
  // gets prices in their own, or in INR.
  tell(world, readers, course.draft ? 'course_draft' : 'course', (viewer) => ({
    course: viewCourse(world, course, viewer),
    programID: course.programID,
    delete: gone,
  }))
}

/** Its contents have changed: students see none of that before it is published. */
export const tellCourseStaff = (world: World, course: Course) =>
  tellCourse(
    world,
    course,
    members(world)
      .in('course', course.id)
      .filter(({ role }) => role !== 'FOLLOWER')
      .map(({ user }) => user),
  )
