import { getAllSubscriptionsApi, getInvoicesOfSubscriptionApi } from '@/api/payments'
import { sameId } from '@/core/common/ids'
import { isOver } from '@/payments/subscriptions/states'
import type { Id } from '@/records/common'

/** The subscriptions that pay for a course now, and their invoices, the newest last. */
async function subscriptionsTo(course: Id) {
  const { body } = await getAllSubscriptionsApi(0, 50)
  const own = body.filter(({ plan, status }) => sameId(plan?.productID, course) && !isOver(status))
  const replies = await Promise.all(own.map(({ id }) => getInvoicesOfSubscriptionApi(id)))
  return { own, invoices: replies.flatMap((reply) => reply.body) }
}

/** Whether a card pays for a course already, and what it still waits for. */
export async function subscribed(course: Id): Promise<{ isPaying: boolean; open?: Id }> {
  const { own, invoices } = await subscriptionsTo(course)
  return {
    isPaying: own.some(({ status }) => status === 'active' || status === 'trialing'),
    open: invoices.findLast(({ status }) => status === 'open')?.id,
  }
}

export const isInvoicePaid = async (course: Id, invoice: Id): Promise<boolean> =>
  (await subscriptionsTo(course)).invoices.some(({ id, status }) => sameId(id, invoice) && status === 'paid')
