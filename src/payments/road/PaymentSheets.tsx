import type { Id } from '@/records/common'
import { GatewayNoneDialog } from './GatewayNoneDialog'
import { PaymentDialog } from './PaymentDialog'
import type { PaymentRoad } from './usePaymentRoad'

/** The sheets of a payment: what is owed, and where to pay outside the app. */
export const PaymentSheets = ({
  road,
  courseId,
  coupons,
}: {
  road: PaymentRoad
  courseId: Id
  coupons?: boolean
}) => (
  <>
    <PaymentDialog
      visible={road.shown === 'fee'}
      courseId={courseId}
      fee={road.fee}
      learningPathMap={road.selection}
      canShowCouponApplyText={coupons}
      loading={road.paying}
      onClickPayNowBtn={road.pay}
      onRequestClose={road.close}
    />
    <GatewayNoneDialog visible={road.shown === 'offline'} fee={road.fee} onRequestClose={road.close} />
  </>
)
