/*
 * Shows the fee in a bottom sheet and passes the chosen coupon and fee on when the user pays. The
 * outer part decides between the fee and the processing cover, and whether the sheet may be
 * closed. The inner part runs the coupon and takes everything it shows from the coupon's fee, so
 * the breakdown, the grand total and the payment use the same one.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { useRecord } from '@/core/kept/cache'
import { useHeld } from '@/core/hubs/hub'
import { money } from '@/core/common/money'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { BottomSheet } from '@/ui/BottomSheet'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { FormScroll } from '@/ui/FormScroll'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { SheetFrame } from '@/ui/SheetFrame'
import { getIamInappTesterObservable } from '@/payments/inAppTester'
import { breakdown, isTooSmall } from './breakdown'
import { CouponBox } from './CouponBox'
import { FeeBlocks } from './FeeBlocks'
import { ProcessPayment } from './ProcessPayment'
import { sayUnfinished } from './underWay'
import { useCoupon } from './useCoupon'

interface Contents {
  courseId: Id
  fee: FeeCalculationRecord
  canShowCouponApplyText?: boolean
  /** The modules that are bought, for the fee with a coupon. */
  learningPathMap?: ModuleFeeTreeRecord
  /**
   * Gets the applied code together with the fee that belongs to it, not the fee that was passed
   * in.
   */
  onClickPayNowBtn(couponCode: string, fee: FeeCalculationRecord): void
  onRequestClose(): void
}
/**
 * These three stay with the dialog; the rest goes to the inner part unchanged.
 */
interface Props extends Contents {
  visible: boolean
  /** The payment is under way. */
  loading: boolean
  /** It can't be closed any more. */
  holds: boolean
}

/** Shows what is owed, and pays it. */
export function PaymentDialog({ visible, loading, holds, ...contents }: Props) {
  const { onRequestClose } = contents
  // While the payment holds, the backdrop and the system's back request just say that it is
  // unfinished. A forced close skips this and calls onRequestClose directly.
  const close = holds ? sayUnfinished : onRequestClose
  // Guards leaving the page as well, but not while the sheet is hidden, or a held payment would
  // lock a page that shows nothing of it.
  useLeaveGuard(visible && holds, sayUnfinished)
  return (
    <BottomSheet
      isVisible={visible}
      onForceCloseModal={onRequestClose}
      onBackdropPress={close}
      modalProps={{ onRequestClose: close }}
    >
      {loading ? <ProcessPayment /> : <Fee {...contents} />}
    </BottomSheet>
  )
}

/**
 * Mounted only while nothing is loading, so its scroll position and hook state start afresh when
 * the processing cover goes away.
 */
function Fee(props: Contents) {
  const words = useWords()
  const { courseId, canShowCouponApplyText, onClickPayNowBtn, onRequestClose } = props
  const course = useRecord('course', courseId)
  // A tester gets no coupon box, and breakdown is told so too.
  const isTester = useHeld(getIamInappTesterObservable)
  const coupon = useCoupon(courseId, props.fee, props.learningPathMap)
  // Takes the place of props.fee from here on; reading the prop further down would show a total
  // without the coupon.
  const { fee, applied } = coupon
  const scroll = useRef<ScrollView>(null)
  // Runs when the applied code changes: the box sits below the breakdown, so without it the
  // changed lines could stay out of sight above.
  useEffect(() => scroll.current?.scrollTo({ y: 0 }), [applied])
  // Too small a fee replaces the breakdown, hides the total and disables paying. The coupon box
  // isn't tied to this, so a coupon that made the fee too small can still be taken off. Paying
  // also waits while the coupon is undecided.
  const cannotPay = isTooSmall(fee)
  return (
    <SheetFrame title="Payment" onClose={onRequestClose}>
      <FormScroll ref={scroll} style={styles.scroll} contentContainerStyle={styles.contents}>
        {cannotPay ? (
          <Text style={styles.refusal}>
            Cannot process the payment this time. Please contact your {words.course_small} admin for help.
          </Text>
        ) : (
          <FeeBlocks blocks={breakdown(fee, course, isTester)} />
        )}
        {canShowCouponApplyText && !isTester && <CouponBox coupon={coupon} course={course} />}
      </FormScroll>
      <View style={styles.foot}>
        {!cannotPay && (
          <View style={styles.total}>
            <Text style={text.strong}>Grand Total</Text>
            <Text style={styles.amount}>{money(fee.total, fee.currency)}</Text>
          </View>
        )}
        <Button
          title="Pay Now"
          disabled={cannotPay || coupon.undecided}
          onPress={() => onClickPayNowBtn(applied, fee)}
        />
      </View>
    </SheetFrame>
  )
}

/**
 * The scroll area takes no more height than its contents and shrinks when they don't fit, which
 * keeps the total and the button in view below it.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  contents: { gap: space.l, paddingHorizontal: space.l, paddingBottom: space.l },
  refusal: { ...text.body, paddingVertical: space.xxl, textAlign: 'center' },
  foot: {
    gap: space.m,
    padding: space.l,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { ...text.heading, fontWeight: 'bold', color: colors.accent },
})
