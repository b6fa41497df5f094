import { cardProviderScript } from '@/core/services/env'
import { errand } from '@/core/services/outbox'
import { publishableKey } from '@/core/common/publishableKey'
import { auth } from '@/core/user/session'
import { isBeingPaid } from '@/payments/road/underWay'
import { noteUnseen, patience, untilSeen } from '@/payments/road/unseen'
import { stateOfPayment } from '@/platform/cards'
import type { Id } from '@/records/common'

export interface CardIntent {
  course: Id
  /** By which the provider knows the payment. */
  secret: string
  /** What the course showed before. */
  before: string
  /** When it was begun. */
  time: number
}

/** So long nobody pays again while the provider can't be asked, and the course shows nothing of the charge. */
export const mayBeCharged = ({ time }: CardIntent) => Math.abs(Date.now() - time) < patience

/** What became of a charge; the course may tell when the provider can't be reached. */
export const isCharged = async ({ secret }: CardIntent): Promise<boolean> =>
  (await stateOfPayment(secret, publishableKey(), cardProviderScript)) === 'taken'

/** Charges that were begun. One whose answer was lost with the app is asked about at the next start. */
export const cardIntents = errand<CardIntent, boolean>('cardIntent', {
  secret: true,
  async send(intent) {
    // Another window is charging the card just now: what becomes of it is asked later.
    if (await isBeingPaid(intent.course)) throw { status: 503 }
    const payer = auth.id
    const wasCharged = await isCharged(intent)
    if (wasCharged) await noteUnseen(payer, intent.course, intent.before, 'Success')
    return wasCharged
  },
  done: (_wasCharged, { course }) => void untilSeen(course),
})

/** Looks for a charge that went through; resolves with whether the course shows it in time. */
export async function chargeSeen({ course, before }: CardIntent): Promise<boolean> {
  await noteUnseen(auth.id, course, before, 'Success')
  await cardIntents.drop(course)
  return untilSeen(course)
}
