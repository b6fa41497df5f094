import { cardProviderScript } from '@/core/services/env'
import { errand } from '@/core/services/outbox'
import { publishableKey } from '@/core/common/publishableKey'
import { showToast } from '@/core/common/toast'
import { settleLocked } from '@/payments/road/settle'
import { isBeingPaid } from '@/payments/road/underWay'
import { stateOfPayment } from '@/platform/cards'
import type { Id } from '@/records/common'

export interface CardIntent {
  course: Id
  /** By which the provider knows the payment. */
  secret: string
  /** What the course showed before. */
  before: string
  /** When the payer was told that it is still being processed. */
  toldAt?: number
}

/** So long the services may take to count a charge; nobody is charged again meanwhile. */
const patience = 15 * 60_000
export const mayStillCount = ({ toldAt = Infinity }: CardIntent) => Date.now() < toldAt + patience

/** What became of a charge; the course may tell when the provider can't be reached. */
export const isCharged = async ({ secret }: CardIntent): Promise<boolean> =>
  (await stateOfPayment(secret, publishableKey(), cardProviderScript)) === 'taken'

/** Charges that were begun. One whose answer was lost with the app is asked about at the next start. */
export const cardIntents = errand<CardIntent, boolean>('cardIntent', {
  secret: true,
  async send(intent) {
    // Another window is charging the card just now: what becomes of it is asked later.
    if (await isBeingPaid(intent.course)) throw { status: 503 }
    return isCharged(intent)
  },
  async done(wasCharged, { course, before }) {
    if (wasCharged && (await settleLocked(course, before))) showToast('Success')
  },
})
