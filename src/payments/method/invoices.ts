import { getAllSubscriptionsApi, getInvoicesOfSubscriptionApi } from '@/api/payments'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'

const canceled = 'canceled'

/** The invoices of the subscriptions that pay for a course now, the newest last. */
async function invoicesOf(course: Id) {
  const { body } = await getAllSubscriptionsApi(0, 50)
  const own = body.filter(({ plan, status }) => sameId(plan?.productID, course) && status !== canceled)
  const replies = await Promise.all(own.map(({ id }) => getInvoicesOfSubscriptionApi(id)))
  return replies.flatMap((reply) => reply.body)
}

/** What a subscription that exists already still waits for. */
export const openInvoice = async (course: Id): Promise<Id | undefined> =>
  (await invoicesOf(course)).findLast(({ status }) => status === 'open')?.id

export const isInvoicePaid = async (course: Id, invoice: Id): Promise<boolean> =>
  (await invoicesOf(course)).some(({ id, status }) => sameId(id, invoice) && status === 'paid')
