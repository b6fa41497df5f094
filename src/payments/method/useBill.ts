import { useState } from 'react'
import { getCourseById } from '@/api/courses'
import { payAnInvoiceApi, subscribeToPaymentViaStripeApi } from '@/api/payments'
import { showToast } from '@/core/common/toast'
import { getCourse, readRecord } from '@/core/kept/cache'
import { isRefusal } from '@/core/services/failure'
import { auth, sessionNumber } from '@/core/user/session'
import type { PaymentsRoutes } from '@/payments/params'
import { changedText, isSameFee } from '@/payments/road/sameFee'
import { announce, isPaidAlready, paidState, sayPaidAlready } from '@/payments/road/settle'
import { noteUnseen, untilSeen } from '@/payments/road/unseen'
import { SubscriptionType } from '@/payments/subscriptionType'
import type { ApiErrorRecord } from '@/records/common'
import { useLoad } from '@/ui/data/useLoad'
import { owed, subscribing, type Bill } from './owed'

/** The provider tells the institution in its own time. What waits for that fails when the session ends. */
export async function wait(time: number) {
  const session = sessionNumber
  await new Promise((resolve) => setTimeout(resolve, time))
  if (session !== sessionNumber) throw new Error('The session has ended')
}

/** The bill that a card page shows. A press charges exactly this one, or nothing. */
export function useBill({ type, productDetails: product }: PaymentsRoutes['AddPaymentMethod']) {
  const asked: Bill = {
    total: product?.price,
    currency: product?.currency,
    askedIn: product?.askedIn,
    invoice: product?.invoiceID,
  }
  const first = useLoad(
    ['owed', auth.id, product?.id, product?.invoiceID],
    async () => ({
      bill: await owed(product!.id, asked),
      course:
        product!.shown ?? (await readRecord('course', product!.id, getCourseById).catch(() => undefined)),
    }),
    { when: !!product, fresh: true },
  )
  const [newest, setNewest] = useState<Bill>()
  const bill = newest ?? first.data?.bill ?? asked

  /** What is owed now. Unless the payer has seen it, the page shows it, and nothing is charged. */
  async function confirmed(seen: Bill): Promise<Bill | null> {
    const now = await owed(product!.id, seen).catch((error: unknown) => {
      // An invoice that the payer has opened says itself what it costs.
      if (product!.invoiceID === undefined) throw error
      return seen
    })
    if (!now) return null
    setNewest(now)
    if (!isSameFee(bill, now)) throw new Error(changedText(now))
    return now
  }

  /** Resolves with the subscription's first invoice, if it has one. */
  async function subscribe(next: Bill, paymentMethodID: string, subscriptionEnd: string) {
    const { id, couponCode = '' } = product!
    const request = { couponCode, paymentMethodID, subscriptionEnd }
    await subscribing.keep(id, Date.now())
    const invoice = await subscribeToPaymentViaStripeApi(id, request, next.askedIn)
      .then((reply) => {
        if (!reply) throw {} satisfies ApiErrorRecord
        return reply.latestInvoice
      })
      .catch(async (error: unknown) => {
        if (isRefusal(error)) await subscribing.drop(id)
        // Its answer may have been lost, or empty: nobody subscribes twice.
        const made = await owed(id, next).catch(() => next)
        if (made && made.invoice === undefined) throw error
        return made?.invoice
      })
    if (invoice === undefined) return null
    const made = { ...next, invoice }
    setNewest(made)
    return confirmed(made)
  }

  async function pay(method: string, end: string, taken: () => void) {
    const { id } = product!
    const payer = auth.id
    const seen = product!.shown ?? first.data?.course
    if (seen && (await isPaidAlready(seen))) return
    const now = await confirmed(bill)
    if (!now) return sayPaidAlready()
    const course = getCourse(id) ?? seen
    const before = course && paidState(course)
    const due = now.invoice === undefined ? await subscribe(now, method, end) : now
    if (due) {
      await payAnInvoiceApi(due.invoice!, method).catch(async (error: unknown) => {
        if (await owed(id, due).catch(() => due)) throw error
      })
    }
    taken()
    const subscribes = type === SubscriptionType.SUBSCRIBE_TO_PAYMENT
    if (before) await noteUnseen(payer, id, before, '', !subscribes)
    if (due) await wait(5000)
    const session = sessionNumber
    // Paid is paid: when the course can't be read now, its own pages load it.
    const paid = await readRecord('course', id, getCourseById).catch(() => undefined)
    if (session !== sessionNumber) return
    if (paid) announce(paid)
    showToast(subscribes ? 'Subscription completed successfully' : 'Paid successfully')
    void untilSeen(id)
  }

  return {
    ...bill,
    loading: first.loading,
    /** The subscription exists: it is paid as it was made. */
    isMade: bill.invoice !== undefined,
    pay,
  }
}
