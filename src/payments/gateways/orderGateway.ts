import { createOrderApi, verifySignatureApi } from '@/api/payments'
import { getCourse } from '@/core/kept/cache'
import { environmentsProd, orderGatewayScript } from '@/core/services/env'
import { errand } from '@/core/services/outbox'
import { manifest } from '@/core/user/manifest'
import { auth, getEnterprise, sessionNumber, user } from '@/core/user/session'
import { boughtBy } from '@/payments/modules/selection'
import { concerns, covers, isCurrent, type Noted } from '@/payments/road/noted'
import { paidState } from '@/payments/road/settle'
import { openCheckout } from '@/platform/checkout'
import type { Id } from '@/records/common'
import type { OrderRecord } from '@/records/payment'
import type { Gateway, Order } from './gateway'

interface Proof {
  order_id: string
  razorpay_payment_id: string
  razorpay_signature: string
}

interface NotedOrder extends OrderRecord, Noted {
  isPaid?: boolean
}

/** What a payer has given up may still go through, also after the app was ended: its order is offered again. */
const orders = errand<readonly NotedOrder[], void>('checkout', {
  secret: true,
  // Nobody has to be told: they only stay noted.
  async send(noted) {
    if (noted.some(isCurrent)) throw { status: 503 }
  },
})
const ordersOf = (course: Id) => (orders.waiting(course) ?? []).filter(isCurrent)

async function orderFor(
  { course, fee, couponCode, modules, more }: Order,
  key: string,
): Promise<OrderRecord> {
  const payer = auth.id
  const bought = boughtBy(modules)
  const now = getCourse(course.id) ?? course
  const wanted = JSON.stringify([fee.total, fee.currency, couponCode, bought, key])
  const noted = ordersOf(course.id)
  const former = noted.filter((one) => concerns(one, now, bought))
  if (former.some((one) => one.isPaid && covers(one, now, wanted)))
    throw new Error('It is paid, though the course is slow to show it')
  const same = former.find((one) => one.order === wanted)
  if (same) return same
  const body = more ?? { couponCode, ...(modules && { lpFeeReq: modules }) }
  const order = await createOrderApi(course.id, body, fee.askedIn)
  const newest = { ...order, order: wanted, modules: bought, before: paidState(now), time: Date.now() }
  await orders.keep(course.id, [...noted, newest], payer)
  return order
}

async function notePaid(course: Id, order: string) {
  const noted = ordersOf(course).map((one) => (one.orderID === order ? { ...one, isPaid: true } : one))
  await orders.keep(course, noted)
}

/** The checkout of the order gateway, which signs what it has taken. */
export const orderGateway: Gateway<Proof> = {
  async take(order, { begin }) {
    const { individualRazorpayGateway, razorpayKey } = getEnterprise()
    const session = sessionNumber
    const key = (individualRazorpayGateway && razorpayKey) || environmentsProd.razorpay_key
    const { orderID, amount, currency } = await orderFor(order, key)
    // The sheet first shows that a payment is under way.
    await new Promise((resolve) => setTimeout(resolve, 300))
    if (session !== sessionNumber) throw new Error('The order belongs to somebody who has signed out')
    begin()
    const { razorpay_payment_id, razorpay_signature } = await openCheckout(
      {
        description: `Credits towards ${order.course.name}`,
        currency,
        amount,
        key,
        name: manifest.appName,
        order_id: orderID,
        prefill: {
          email: user.username,
          contact: user.phone,
          name: [user.firstName, user.lastName].filter(Boolean).join(' '),
        },
      },
      orderGatewayScript,
    )
    return { order_id: orderID, razorpay_payment_id, razorpay_signature }
  },
  async confirm(proof, course) {
    await notePaid(course, proof.order_id)
    return (await verifySignatureApi(proof))?.paymentStatus === 'success'
  },
}
