/*
 * Tests the plain rules behind the cards, lists, catalogue and join box. No component is rendered:
 * each test calls functions with small literal records and compares what comes back. The tables
 * run one row per case, and the one on header actions chains the three functions of `listRights`
 * as a header would, from role and configuration to the final action.
 */
import { subDays } from 'date-fns/subDays'
import { hasAccessLapsed, pageOf } from '@/core/user/access'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { getLanguage } from '@/core/common/words'
import { getClassroomAuthor } from './cards/author'
import { pictureKey } from './cards/useKeptPicture'
import { discountedFee } from '@/core/common/discount'
import { categoryList } from './explore/SuggestedCourses'
import { readReference } from './join/readReference'
import { isOthersClassroom, isOthersCourse, withLiveFirst } from './lists/changes'
import { headerAction, showCreateOption, showJoinOption } from './lists/listRights'

/**
 * Taken once when the module loads, so by the time a test runs this moment is already past or just
 * passing.
 */
const today = new Date()
const ending = (day: Date, paymentPlan?: number, role?: ClassroomRecord['role']): ClassroomRecord => ({
  id: 1,
  role,
  paymentPlan,
  coursePlan: { disableAccess: { nextDisableTime: day.toISOString() } },
})

test('paid access holds until the end of its last day', () => {
  // With the same past date, a `paymentPlan` of 0 or none has lapsed and a plan of 1 has not.
  const yesterday = subDays(today, 1)
  expect(hasAccessLapsed(ending(yesterday, 0))).toBe(true)
  expect(hasAccessLapsed(ending(yesterday))).toBe(true)
  expect(hasAccessLapsed(ending(yesterday, 1))).toBe(false)
  // Today's moment has gone by, yet access holds: the day counts, not the hour.
  expect(hasAccessLapsed(ending(today, 0))).toBe(false)
  expect(hasAccessLapsed({ id: 1 })).toBe(false)
  // Tutors come in whatever the date, and nobody who doesn't belong to the classroom.
  expect(pageOf(ending(yesterday, 0, 'FOLLOWER'))).toBe('ClassroomInfo')
  expect(pageOf(ending(yesterday, 0, 'BROADCASTER'))).toBe('Classroom')
  // A guest gets the info page even without any end date.
  expect(pageOf({ id: 1, role: 'GUEST' })).toBe('ClassroomInfo')
})

test('a card names the organisation, else the institution, else the creator', () => {
  const createdUser = { firstName: 'Asha', lastName: 'Rao' }
  // The enterprise defaults to an ordinary one, so a case names it only where it changes the
  // outcome.
  const name = (classroom: Partial<ClassroomRecord>, enterpriseID = 'OTHER') =>
    getClassroomAuthor({ createdUser, ...classroom }, { enterpriseID, name: 'School' }).authorName
  expect(name({ organization: { name: 'Campus' } })).toBe('Campus')
  // An empty organisation name counts as none, and the next choice applies.
  expect(name({ organization: { name: '' }, role: 'FOLLOWER' })).toBe('School')
  // The institution's name is there in this case too, but an ADMIN's card still shows the creator,
  // while a FOLLOWER's above shows the school.
  expect(name({ role: 'ADMIN' })).toBe('Asha Rao')
  expect(name({ role: 'FOLLOWER' }, 'TAVRIN')).toBe('Asha Rao')
})

test('a picture is known by its address before the "?"', () => {
  expect(pictureKey('https://a/b.png?x=1')).toBe('https://a/b.png')
})

test('a class that goes live comes first, and stays there at its end', () => {
  const rows = [{ id: 1 }, { id: 2 }, { id: 3 }]
  // The channel comes as the string "3" while the row's id is the number 3; they must still match.
  const started = withLiveFirst(rows, { channelID: '3', broadcastID: 9 })
  expect(started.map(({ id }) => id)).toEqual([3, 1, 2])
  // `toBe` asks for the very same array, not an equal one. Classroom 1 stands second here, so
  // moving it would show.
  expect(withLiveFirst(started, { channelID: 1, delete: true })).toBe(started)
})

test("the institution's staff doesn't get its organisations' new classrooms and courses", () => {
  const record = { id: 1, organization: { name: 'Campus' } }
  expect(isOthersClassroom(record, { role: 'ADMIN' })).toBe(true)
  // Whoever has an `organizationID` is not the institution's own staff, so the rule lets the
  // record in.
  expect(isOthersClassroom(record, { role: 'ADMIN', organizationID: 4 })).toBe(false)
  // A plain user lacks the right to see the courses, so the record isn't held back either.
  expect(isOthersClassroom(record, { role: 'USER' })).toBe(false)
  const owner = { role: 'OWNER' } as const
  expect(isOthersCourse(record, owner, { university: true })).toBe(true)
  expect(isOthersCourse(record, owner, { university: true, enterpriseID: 'TAVRIN' })).toBe(false)
  // The same course and owner as above: without `university` the rule never applies.
  expect(isOthersCourse(record, owner, {})).toBe(false)
})

// The row with `enableCollegeHierarchy` ends in undefined because the switch outweighs the ADMIN's
// place in `createCourse`, and joining a course by role is left to USER.
test.each([
  [{ role: 'USER' }, {}, true, 'join'],
  [{ role: 'USER' }, {}, false, undefined],
  [{ role: 'ADMIN' }, { permissions: { createCourse: ['ADMIN'] } }, true, 'create'],
  [{ role: 'USER' }, { permissions: { createCourse: ['USER'] } }, true, 'choose'],
  [{ role: 'USER' }, { permissions: { createCourse: ['USER'] } }, false, 'create'],
  [
    { role: 'ADMIN' },
    { permissions: { createCourse: ['ADMIN'] }, features: { enableCollegeHierarchy: true } },
    true,
    undefined,
  ],
  [{ role: 'ADMIN' }, { enterpriseID: 'TAVRIN' }, false, 'join'],
] as const)('over the list of %j in %j (courses: %s): %s', (user, enterprise, isCourse, action) => {
  // The rows are `as const` literals of differing shapes, hence the detour through `unknown` to
  // the configuration's type.
  const config = enterprise as unknown as Parameters<typeof showCreateOption>[1]
  const create = showCreateOption(user, config)
  expect(headerAction(create, showJoinOption(user, config, isCourse), isCourse)).toBe(action)
})

// The second case is 99 less 12.5 per cent, 86.625, rounded to 86.63. In the last, 10 per cent of
// 50 takes off 5 and the nested content another 2, so 100 becomes 93. A discount that leaves
// nothing to pay gives undefined, not 0.
test.each<[Partial<CourseRecord>, number | undefined]>([
  [{ fee: 100, courseType: 0, feeDiscount: { type: 1, discount: 25 } }, 75],
  [{ fee: 99, courseType: 0, feeDiscount: { type: 0, discount: 12.5 } }, 86.63],
  [{ fee: 100, courseType: 0, feeDiscount: { type: 0, discount: 100 } }, undefined],
  [{ fee: 100, courseType: 0 }, undefined],
  [{ fee: 100, courseType: 1, paymentType: 3 }, undefined],
  [
    {
      fee: 100,
      courseType: 1,
      paymentType: 3,
      learningPath: {
        id: 1,
        contents: [
          {
            id: 2,
            type: 0,
            price: 50,
            feeDiscount: { type: 0, discount: 10 },
            contents: [{ id: 3, feeDiscount: { type: 1, discount: 2 } }],
          },
        ],
      },
    },
    93,
  ],
])('the lower price of %j is %s', (course, price) => expect(discountedFee({ id: 1, ...course })).toBe(price))

// A list that already holds "All Courses" must not get it twice, and a missing list still gives
// that one category.
test('the catalogue has its own first category once', () => {
  expect(categoryList()).toEqual(['All Courses'])
  expect(categoryList(['All Courses', 'Arts'])).toEqual(['All Courses', 'Arts'])
})

/**
 * An empty box has its own message; the other rejected texts share this one.
 */
const wrong = { message: 'Enter a valid url or course id' }
test.each([
  ['', { message: 'Enter a valid classroom link' }],
  ['https://www.school.org/#/courses/algebra', { uName: 'algebra' }],
  ['http://school.org/#/r-courses/algebra', { uName: 'algebra' }],
  ['https://school.org/#/course/12', { id: '12' }],
  ['https://school.org/#/courses/', wrong],
  ['https://school.org/#/course/..', wrong],
  ['https://other.org/#/course/12', wrong],
  ['https://school.org/#/classroom/12', wrong],
  ['HTTPS://school.org/#/course/12', wrong],
  ['c_12', { id: 'c_12' }],
  // The code that a course's own page shares is its bare number.
  ['12', { id: '12' }],
  ['c12', wrong],
  [' c_12', wrong],
  ['..', wrong],
])('%j names %j', (typed, reference) => {
  expect(readReference(typed, 'www.school.org', getLanguage())).toEqual(reference)
})
