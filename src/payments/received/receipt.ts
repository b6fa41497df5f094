import { classroomService } from '@/core/services/address'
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
  return {
    url: classroomService`/v1/course/${courseID}/student/${user!.id}/payment/receipt/pdf`.toString(),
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
