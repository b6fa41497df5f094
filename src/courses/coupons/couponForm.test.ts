/*
 * Checks the rules of the coupon form without drawing it. The table changes one valid set of
 * values a little at a time and compares the first failure with the expected messages, undefined
 * meaning that nothing is wrong. A second test compares the request body with the switches off and
 * on.
 */
import { ClassroomPaymentType, CourseTypes, FeeDiscountTypes } from '@/core/common/enums'
import { firstFailure } from '@/ui/form/useForm'
import { couponBody, couponChecks, couponValues, type CouponValues } from './couponForm'

const { PERCENTAGE, AMOUNT } = FeeDiscountTypes
/**
 * A live course has one fee, so 500 is the highest amount a coupon may take off.
 */
const live = { id: 1, courseType: CourseTypes.LIVE, fee: 500 }
/**
 * The fee is 500 here too, so the payment by modules alone explains why 501 passes.
 */
const modules = {
  id: 1,
  courseType: CourseTypes.RECORDED,
  paymentType: ClassroomPaymentType.MODULE_WISE,
  fee: 500,
}
/**
 * Valid as it stands: 50 percent, with neither limit nor last day.
 */
const half: CouponValues = { ...couponValues(), name: 'HALF', discount: '50' }

// Each row holds the change, the expected messages and, where it matters, another course. The row
// with "007" and no limit shows that a switched-off field isn't checked.
test.each<[Partial<CouponValues>, object | undefined, object?]>([
  [{}, undefined],
  [
    { name: '', discount: '' },
    { name: 'Enter a coupon code', discount: 'Enter valid discount' },
  ],
  // The payment takes no other code.
  [{ name: 'DIWALI-20' }, { name: 'Enter a valid coupon code' }],
  [{ name: ' ' }, { name: 'Enter a valid coupon code' }],
  [{ name: 'SUMMER_20 ' }, undefined],
  ...['0', '05', '5.5', '-5'].map((discount): [Partial<CouponValues>, object] => [
    { discount },
    { discount: 'Enter a valid amount' },
  ]),
  [{ discount: '100' }, undefined],
  [{ discount: '101' }, { discount: 'You cannot add a discount of more than 100%' }],
  [{ discount: '500', type: AMOUNT }, undefined],
  [{ discount: '501', type: AMOUNT }, { discount: 'You cannot add a discount of more than course fee' }],
  [{ discount: '501', type: AMOUNT }, undefined, modules],
  [{ isLimited: true }, { maxClaims: 'Enter a valid number' }],
  [{ isLimited: true, maxClaims: '007' }, { maxClaims: 'Enter a valid number' }],
  [{ isLimited: true, maxClaims: '999' }, undefined],
  [{ maxClaims: '007' }, undefined],
  [{ isDated: true }, { validUpto: 'Select a date' }],
])('what is wrong with %j', (change, messages, course = live) =>
  expect(firstFailure({ ...half, ...change }, couponChecks(course as typeof live))).toEqual(messages),
)

test('what is switched off is not sent', () => {
  // Everything is filled in, even what is switched off, so that leftovers would show up in the
  // body.
  const amounts = { USD: { amount: 1 } }
  const typed = { ...half, name: 'HALF ', prices: amounts, maxClaims: '5', validUpto: '2027-01-31' }
  expect(couponBody({ ...typed, type: PERCENTAGE })).toEqual({
    name: 'HALF',
    discount: { discount: '50', type: PERCENTAGE, discountOtherRegion: {} },
    limitClaim: false,
    maxClaims: 0,
    validUpto: '',
  })
  // The maximum stays the text "5" when the limit is on, but becomes the number 0 when it is off.
  expect(couponBody({ ...typed, type: AMOUNT, isLimited: true, isDated: true })).toEqual({
    name: 'HALF',
    discount: { discount: '50', type: AMOUNT, discountOtherRegion: amounts },
    limitClaim: true,
    maxClaims: '5',
    validUpto: '2027-01-31',
  })
})
