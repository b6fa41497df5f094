/*
 * Checks the texts of `coursePrice` for whole-course and module-wise payment, with percentages, an
 * amount, a discount of the full fee and none.
 */
import { ClassroomPaymentType, FeeDiscountTypes } from '@/core/common/enums'
import { coursePrice } from './coursePrice'

const { ENTIRE_COURSE, MODULE_WISE } = ClassroomPaymentType
const { PERCENTAGE, AMOUNT } = FeeDiscountTypes
/**
 * Its 25 percent off 400 is the 100 that brings the module-wise fee from 500 down to 400.
 */
const learningPath = {
  id: 1,
  contents: [{ id: 2, type: 0, price: 400, feeDiscount: { type: 0, discount: 25 } }],
}

test.each([
  [999, ENTIRE_COURSE, PERCENTAGE, 10, { fee: '₹999', reduced: '₹899.10', off: '10% off' }],
  [500, ENTIRE_COURSE, AMOUNT, 50, { fee: '₹500', reduced: '₹450', off: '₹50 off' }],
  [500, ENTIRE_COURSE, PERCENTAGE, 100, { fee: '₹500', reduced: '₹0', off: '100% off' }],
  [500, MODULE_WISE, PERCENTAGE, 5, { fee: '₹500', reduced: '₹400', off: '5% off' }],
  [500, MODULE_WISE, PERCENTAGE, 0, { fee: '₹500' }],
])('a fee of %d, paid as %d with discount %d × %d', (fee, paymentType, type, discount, price) =>
  expect(
    coursePrice({ id: 1, fee, currency: 'INR', paymentType, feeDiscount: { type, discount }, learningPath }),
  ).toEqual(price),
)
