/*
 * Puts a payment interval, counted in months, into words.
 */
import { ClassroomPaymentType } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'

const years = (count: number) => (count === 1 ? '1 Year' : `${count} Years`)

/** How often a fee is paid; undefined where that needs no words. */
export function paymentMode({ paymentType, feeCollectionInterval = 0 }: CourseRecord): string | undefined {
  if (paymentType === ClassroomPaymentType.MONTHLY) return 'Per Month'
  // A custom interval below 1, or none at all, has no wording, so callers must be ready for
  // undefined.
  if (paymentType !== ClassroomPaymentType.CUSTOM_PAYMENT || feeCollectionInterval < 1) return undefined
  if (feeCollectionInterval === 1) return 'Per Month'
  if (feeCollectionInterval === 12) return 'Per Year'
  if (feeCollectionInterval < 12) return `For Every ${feeCollectionInterval} Months`
  // Splits the interval into years and leftover months: 30 gives 2 and 6, so 'For Every 2 Years
  // and 6 Months'.
  const months = feeCollectionInterval % 12
  const whole = years(Math.floor(feeCollectionInterval / 12))
  return `For Every ${whole}${months ? ` and ${months} Months` : ''}`
}
