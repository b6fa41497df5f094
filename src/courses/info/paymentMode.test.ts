/*
 * Pins down the wording for each payment type, above all where the interval crosses from months to
 * years.
 */
import { ClassroomPaymentType } from '@/core/common/enums'
import { paymentMode } from './paymentMode'

const { MONTHLY, ONE_TIME, CUSTOM_PAYMENT } = ClassroomPaymentType

// 0 and 1 test the lower edge, 12 and 13 the step past a year, and 24 that a remainder of 0 adds
// no months.
test.each([
  [MONTHLY, 0, 'Per Month'],
  [ONE_TIME, 1, undefined],
  [CUSTOM_PAYMENT, 0, undefined],
  [CUSTOM_PAYMENT, 1, 'Per Month'],
  [CUSTOM_PAYMENT, 6, 'For Every 6 Months'],
  [CUSTOM_PAYMENT, 12, 'Per Year'],
  [CUSTOM_PAYMENT, 13, 'For Every 1 Year and 1 Months'],
  [CUSTOM_PAYMENT, 24, 'For Every 2 Years'],
])('a fee of type %s every %s months is paid %s', (paymentType, feeCollectionInterval, text) =>
  expect(paymentMode({ id: 1, paymentType, feeCollectionInterval })).toBe(text),
)
