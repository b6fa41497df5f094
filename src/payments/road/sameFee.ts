import { money } from '@/core/common/money'
import type { FeeCalculationRecord } from '@/records/fee'

type Fee = Pick<FeeCalculationRecord, 'total' | 'currency'>

/** Whether the payer has seen this amount: a card shows none of its own before it is charged. */
export const isSameFee = (seen: Fee, now: Fee): boolean =>
  seen.currency?.toUpperCase() === now.currency?.toUpperCase() &&
  money(seen.total, '') === money(now.total, '')

export const changedText = ({ total, currency }: Fee) =>
  `The fee has changed to ${money(total, currency, 'short')}. Please check it before you pay.`
