import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { getAllSubscriptionsApi, getInvoicesOfSubscriptionApi } from '@/api/payments'
import { sameId } from '@/core/common/ids'
import { errand } from '@/core/services/outbox'
import { mayBePaid } from '@/payments/road/unseen'
import { isOver } from '@/payments/subscriptions/states'
import type { Id } from '@/records/common'
import type { FeeCalculationRecord } from '@/records/fee'

export interface Bill extends Pick<FeeCalculationRecord, 'total' | 'currency' | 'askedIn'> {
  /** None while there is no subscription. */
  invoice?: Id
  /** When its subscription ends. */
  end?: string
}

const isRecent = (time: number) => Math.abs(Date.now() - time) < 2 * 60_000

/**
 * When a subscription was last asked for. Where the answer got lost, the services may still be making it: until it is
 * listed, or that time is over, nobody subscribes again.
 */
export const subscribing = errand<number, void>('subscription', {
  async send(time) {
    if (isRecent(time)) throw { status: 503 }
  },
})

/** What a card would be charged for a course now, after the payer has seen a bill; null where a card has paid. */
export async function owed(course: Id, seen: Bill): Promise<Bill | null> {
  const { body } = await getAllSubscriptionsApi(0, 50)
  const own = body.filter(({ plan }) => sameId(plan?.productID, course))
  const invoices = await Promise.all(
    own.map(async ({ id, status, cancelOn, plan }) => {
      const ended = isOver(status)
      const { body: list } = await getInvoicesOfSubscriptionApi(id).catch((error: unknown) => {
        // A subscription of the past keeps nobody from paying.
        if (!ended) throw error
        return { body: [] }
      })
      return list.map((one) => ({ ...one, plan, cancelOn, ended }))
    }),
  )
  const found = invoices
    .flat()
    // The one that the payer has seen is paid whatever has become of its subscription.
    .findLast(({ id, status, ended }) =>
      seen.invoice === undefined ? status === 'open' && !ended : sameId(id, seen.invoice),
    )
  if (found?.status === 'paid') return null
  if (found) {
    // A short record costs what its subscription does.
    const { plan, amountDue = plan?.amount ?? seen.total, currency = plan?.currency ?? seen.currency } = found
    return { total: amountDue, currency, invoice: found.id, end: found.cancelOn }
  }
  // The services may be slow to list it.
  if (seen.invoice !== undefined) return seen
  if (own.some(({ status }) => status === 'active' || status === 'trialing')) return null
  if (isRecent(subscribing.waiting(course) ?? 0)) throw { status: 503, message: mayBePaid }
  return calculateCourseFeeApi(course, {}, seen.askedIn)
}
