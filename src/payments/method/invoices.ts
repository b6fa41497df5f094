import { getAllSubscriptionsApi, getInvoicesOfSubscriptionApi } from '@/api/payments'
import { sameId } from '@/core/common/ids'
import { isOver } from '@/payments/subscriptions/states'
import type { Id } from '@/records/common'

/** The subscriptions that pay for a course now, each with its invoices, the newest last. */
async function subscriptionsTo(course: Id) {
  const { body } = await getAllSubscriptionsApi(0, 50)
  const own = body.filter(({ plan, status }) => sameId(plan?.productID, course) && !isOver(status))
  return Promise.all(
    own.map(async (one) => ({ ...one, invoices: (await getInvoicesOfSubscriptionApi(one.id)).body })),
  )
}

/** Whether a card pays for a course already, what it still waits for, and when that subscription ends. */
export async function subscribed(course: Id): Promise<{ isPaying: boolean; open?: Id; end?: string }> {
  const own = await subscriptionsTo(course)
  const open = own
    .flatMap(({ invoices, cancelOn }) => invoices.map((invoice) => ({ ...invoice, cancelOn })))
    .findLast(({ status }) => status === 'open')
  return {
    isPaying: own.some(({ status }) => status === 'active' || status === 'trialing'),
    open: open?.id,
    end: open?.cancelOn,
  }
}

export const isInvoicePaid = async (course: Id, invoice: Id): Promise<boolean> =>
  (await subscriptionsTo(course)).some(({ invoices }) =>
    invoices.some(({ id, status }) => sameId(id, invoice) && status === 'paid'),
  )
