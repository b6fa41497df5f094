import { StyleSheet, Text } from 'react-native'
import type { Id } from '@/records/common'
import { space, text } from '@/ui/design'
import { GatewayNoneDialog } from './GatewayNoneDialog'
import { PaymentDialog } from './PaymentDialog'
import type { PaymentRoad } from './usePaymentRoad'

/** Says why the button is busy, once nothing covers the page any more. */
export const PaymentNote = ({ road }: { road: Pick<PaymentRoad, 'paying' | 'covers'> }) =>
  road.paying && !road.covers && <Text style={styles.note}>Processing Your Payment</Text>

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
    <PaymentNote road={road} />
    <PaymentDialog
      visible={road.shown === 'fee' && (road.covers || !road.paying)}
      courseId={courseId}
      fee={road.fee}
      learningPathMap={road.selection}
      canShowCouponApplyText={coupons}
      loading={road.covers}
      holds={road.holds}
      onClickPayNowBtn={road.pay}
      onRequestClose={road.close}
    />
    <GatewayNoneDialog visible={road.shown === 'offline'} fee={road.fee} onRequestClose={road.close} />
  </>
)

const styles = StyleSheet.create({ note: { ...text.small, paddingTop: space.s, textAlign: 'center' } })
