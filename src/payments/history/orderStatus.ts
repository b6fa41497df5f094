import type { PaymentOrderRecord } from '@/records/payment'
import { colors } from '@/ui/design'

/** What became of a payment; an order that was only made may still be on its way at the order gateway. */
export function orderStatus({ status, gateway }: Pick<PaymentOrderRecord, 'status' | 'gateway'>) {
  switch (status) {
    case 'paid':
      return { text: 'PAID', color: colors.success }
    case 'cancelled':
      return { text: 'CANCELLED', color: colors.danger }
    case 'failed':
      return { text: 'FAILED', color: colors.danger }
    case 'created':
      return { text: gateway === 'RAZORPAY' ? 'PROCESSING' : 'INCOMPLETE', color: colors.warning }
    default:
      return undefined
  }
}
