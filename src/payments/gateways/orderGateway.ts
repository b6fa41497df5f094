import { createOrderApi, verifySignatureApi } from '@/api/payments'
import { environmentsProd, orderGatewayScript } from '@/core/services/env'
import { manifest } from '@/core/user/manifest'
import { getEnterprise, sessionNumber, user } from '@/core/user/session'
import { openCheckout } from '@/platform/checkout'
import type { Gateway } from './gateway'

interface Proof {
  order_id: string
  razorpay_payment_id: string
  razorpay_signature: string
}

/** The checkout of the order gateway, which signs what it has taken. */
export const orderGateway: Gateway<Proof> = {
  async take({ course, fee, couponCode, modules, more }, { begin }) {
    const { individualRazorpayGateway, razorpayKey } = getEnterprise()
    const session = sessionNumber
    const order = more ?? { couponCode, ...(modules && { lpFeeReq: modules }) }
    const { orderID, amount, currency } = await createOrderApi(course.id, order, fee.askedIn)
    // The sheet first shows that a payment is under way.
    await new Promise((resolve) => setTimeout(resolve, 300))
    if (session !== sessionNumber) throw new Error('The order belongs to somebody who has signed out')
    begin()
    const { razorpay_payment_id, razorpay_signature } = await openCheckout(
      {
        description: `Credits towards ${course.name}`,
        currency,
        amount,
        key: (individualRazorpayGateway && razorpayKey) || environmentsProd.razorpay_key,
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
  confirm: async (proof) => (await verifySignatureApi(proof))?.paymentStatus === 'success',
}
