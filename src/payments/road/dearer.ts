import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { money } from '@/core/common/money'
import type { Id } from '@/records/common'
import type { FeeCalculationRecord } from '@/records/fee'

/**
 * Asked before a card is charged, which shows no amount of its own: what it costs now, where that is more than the
 * payer has seen.
 */
export async function dearer(
  course: Id,
  shown: Pick<FeeCalculationRecord, 'total' | 'currency' | 'askedIn'>,
  request: Parameters<typeof calculateCourseFeeApi>[1],
): Promise<FeeCalculationRecord | undefined> {
  const now = await calculateCourseFeeApi(course, request, shown.askedIn)
  const isSame = now.currency === shown.currency && !((now.total ?? 0) > (shown.total ?? 0))
  return isSame ? undefined : now
}

export const dearerText = ({ total, currency }: FeeCalculationRecord) =>
  `The fee has changed to ${money(total, currency, 'short')}. Please check it before you pay.`
