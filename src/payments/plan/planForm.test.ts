/*
 * Checks the plan form and the fee arithmetic against one shared course and a clock held at noon
 * on 10 March 2026. The form's values come from planValues once, get the days they lack, and are
 * then overlaid with a small change in each case, so that a row shows just what it is about. The
 * fee tests hand variants of the course straight to tuitionFee, categoryFee and listedFee. The
 * last tests look at what planBody leaves out and at what planValues takes over from the course.
 */
import { ClassroomPaymentType } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import { firstFailure } from '@/ui/form/useForm'
import { categoryFee, listedFee, tuitionFee } from './planFee'
import { endBounds, planBody, planChecks, planValues, startBounds } from './planForm'

const now = new Date(2026, 2, 10, 12)
// The check on a plan's end reads the clock itself instead of taking a day as an argument, so the
// clock has to stand still for these cases to hold.
beforeEach(() => jest.useFakeTimers({ now }))
const course: CourseRecord = {
  id: 1,
  currency: 'INR',
  fee: 300,
  feeCollectionInterval: 3,
  paymentType: ClassroomPaymentType.CUSTOM_PAYMENT,
  priceOtherRegion: { USD: { amount: 6 } },
  otherFeeCategories: [{ id: 9, category: 'Library', fee: 50, paymentType: ClassroomPaymentType.ONE_TIME }],
}
/**
 * Without a plan the days come out empty, also the one from which the library fee is collected, so
 * these values don't pass the checks until dated fills them in.
 */
const start = planValues(course, null, now)
const dated = {
  ...start,
  start: '2026-03-01',
  end: '2026-12-31',
  categories: [{ ...start.categories[0]!, collectFeeFrom: '2026-03-01' }],
}

// Each row must pass all checks that come before the one it aims at. The end on 2033-02-28 is one
// day too late, since 2555 days from 2026-03-01 lead to 2033-02-27.
test.each([
  [{}, undefined],
  [{ start: '' }, 'Select plan start date'],
  [{ end: '2033-02-28' }, 'Plan duration should not exceed 7 years'],
  [{ end: '2026-03-09' }, 'Plan end date should be a date after current date'],
  [{ end: '2026-03-10' }, undefined],
  [{ start: '2027-01-01' }, 'Select a date before end date'],
  [{ months: '03' }, 'Enter a valid number'],
  [{ discounted: true, discount: '0.5', discountCycles: '2' }, 'Enter a valid discount amount'],
  [
    { discounted: true, discount: '100.5', discountCycles: '2' },
    'You cannot add a discount of more than 100%',
  ],
  [{ discounted: true, discount: '10', discountCycles: '03' }, 'Please enter a valid Number'],
  [{ discounted: true, discount: '300', discountType: 1, discountCycles: '1' }, undefined],
  [{ categories: start.categories }, 'Select date'],
  [{ charged: true, extraFee: '12.5', extraCycles: '0' }, 'Enter a valid fee amount'],
  [{ disables: true, automatic: true, days: '' }, 'Days to disable access is required'],
  [{ disables: true }, 'Select a disable date'],
])('a plan with %j is told %j', (change, message) => {
  const failed = firstFailure({ ...dated, ...change }, planChecks)
  expect(Object.values(failed ?? {})[0]).toBe(message)
})

test('days can be chosen within the plan and from today on', () => {
  expect(startBounds(new Date(2026, 0, 31)).latest).toEqual(new Date(2026, 2, 31, 23, 59, 59, 999))
  // A plan that starts today can end tomorrow at the earliest; one that started before today can
  // still end today.
  expect(endBounds('2026-03-10', null, now).earliest).toEqual(new Date(2026, 2, 11))
  expect(endBounds('2026-03-01', null, now).earliest).toEqual(new Date(2026, 2, 10))
  const paid = { planExpiry: '2026-04-05T10:00:00' }
  expect(endBounds('2026-03-01', paid, now).earliest).toEqual(new Date(2026, 3, 5))
})

test('a fee by months follows the course, its discount and the currency', () => {
  // The fee of 300 is for 3 months, so 2 months cost 300 / 3 * 2 = 200; with 10% off it is 270 / 3
  // * 2 = 180.
  expect(tuitionFee(course, 'INR', 2)).toBe('200.00')
  expect(tuitionFee({ ...course, feeDiscount: { type: 0, discount: 10 } }, 'INR', 2)).toBe('180.00')
  expect(tuitionFee(course, 'USD')).toBe('6.00')
})

test.each([
  ['a new plan, from the course', { feeCollectionInterval: 3 }, 3, 'INR', 300],
  ['fewer months, still typed', { feeCollectionInterval: 3 }, 1, 'INR', 100],
  ['the same months, once stored', { feeCollectionInterval: 1 }, 1, 'INR', 100],
  ['a fee of former days', { feeCollectionInterval: 1, fee: 240 }, 1, 'INR', 80],
  ['another currency', { feeCollectionInterval: 3 }, 1, 'USD', 3.33],
])('another fee by months: %s', (_, stored, months, currency, shown) => {
  const own = { id: 8, fee: 300, paymentType: ClassroomPaymentType.CUSTOM_PAYMENT, feeCollectionInterval: 3 }
  const paid = { ...course, otherFeeCategories: [{ ...own, priceOtherRegion: { USD: { amount: 10 } } }] }
  expect(categoryFee(paid, { ...own, ...stored }, currency, months)).toBe(shown)
})

test('who begins a course pays what it lists, by the month and without the discount', () => {
  const discounted = { ...course, fee: 1000, feeDiscount: { type: 0, discount: 10 } }
  expect([undefined, 2, 3].map((months) => listedFee(discounted, 'INR', months))).toEqual([
    '1000',
    '666.67',
    '1000',
  ])
  expect(listedFee(course, 'USD')).toBe('6')
})

test('a box that was unticked sends nothing of what it held', () => {
  const body = planBody({ ...dated, automatic: true, days: '5', discount: '10', extraFee: '7' }, now)
  expect(body).toMatchObject({
    disableAccess: { automatic: false, noOfDaysAfterExpired: 0, nextDisableTime: '' },
    discount: { percentage: 0, noOfCycle: 1 },
    extraFee: { fee: 0 },
  })
})

test('a new plan ends the access as the course has set it for all, a stored one as it says itself', () => {
  const strict = { ...course, automateDisableAccessFeature: { automatic: true, noOfDaysAfterExpired: 7 } }
  expect(planValues(strict, null, now)).toMatchObject({ disables: true, automatic: true, days: '7' })
  expect(planValues(strict, {}, now)).toMatchObject({ disables: false, automatic: false })
})
