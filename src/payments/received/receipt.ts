/*
 * Builds the request for a payment's PDF: the address and file name come from the user's id, so
 * the payment must carry its user.
 */
import { receiptAddress } from '@/api/feeCollection'
import type { Id } from '@/records/common'
import type { PaymentRecord } from '@/records/fee'
import type { ReportFile } from '@/ui/files/saveReport'

/** The receipt of a payment, made by the service. */
export function receiptOf(payment: PaymentRecord, courseID: Id): ReportFile {
  const {
    user,
    paidAmount,
    currency,
    time,
    orderID,
    paymentMode,
    writeOffAmount,
    invoiceID,
    feeFrom,
    feeTo,
  } = payment
  // Any mode other than exactly 'By Cash' goes out as 'OnlineRazorpay', a missing one too. The
  // charge is sent as 0 and the notes empty, whatever the payment holds.
  return {
    url: receiptAddress(courseID, user!.id),
    name: `payment-receipt-${user!.id}.pdf`,
    post: {
      amountPaid: paidAmount,
      currency,
      created_at: time,
      gatewayCharge: 0,
      orderID,
      paymentMode: paymentMode === 'By Cash' ? 'ByCash' : 'OnlineRazorpay',
      writeOffAmount,
      notes: '',
      invoiceID,
      feeFrom,
      feeTo,
    },
  }
}
