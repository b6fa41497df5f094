/*
 * Sells a whole recorded course on one page. The course is loaded by the id from the route, then
 * its fee is calculated for the buyer's address, and only then do the details appear. From there
 * the coupon holds the current fee, which feeds the price lines, the total and the payment. The
 * payment hook drives the button's busy state, the note, the processing sheet and the offline
 * dialog.
 */
import { StyleSheet, Text, View } from 'react-native'
import { calculateRecordedCourseFeeApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { ClassroomPaymentType } from '@/core/common/enums'
import { money } from '@/core/common/money'
import { somethingWrong } from '@/core/services/failure'
import { getFullDateAndTime } from '@/core/common/times'
import { useWords } from '@/core/user/me'
import { AddressRequired } from '@/payments/road/AddressRequired'
import { isTooSmall, taxesOf, type FeeLine } from '@/payments/road/breakdown'
import { CouponBox } from '@/payments/road/CouponBox'
import { FeeBlocks } from '@/payments/road/FeeBlocks'
import { GatewayNoneDialog } from '@/payments/road/GatewayNoneDialog'
import { PaymentNote } from '@/payments/road/PaymentSheets'
import { ProcessingSheet } from '@/payments/road/ProcessingSheet'
import { useAddress } from '@/payments/road/useAddress'
import { useCoupon } from '@/payments/road/useCoupon'
import { usePaymentRoad } from '@/payments/road/usePaymentRoad'
import { useProductStore } from '@/payments/road/useProductStore'
import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space, text } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'

type Page = ScreenProps<'PurchaseEntireCourse'>

/**
 * Builds the rows of the price table. Period, discount and tax appear only when they apply, while
 * price and gateway charge always have a row.
 */
function linesOf(fee: FeeCalculationRecord): FeeLine[] {
  // The defaults stand in for undefined: without a discount there is no row for it, but missing
  // other charges still show as an amount of 0.
  const {
    currency,
    planFee,
    feeFrom,
    feeTo,
    paymentType,
    discountPercentage = 0,
    gst,
    otherCharges = 0,
  } = fee
  const taxes = taxesOf(gst)
  // A one-time payment has no period to show, even if the fee carries both dates.
  const hasPeriod = feeFrom && feeTo && paymentType !== ClassroomPaymentType.ONE_TIME
  // Each optional row is spread from a list of one or none, which keeps the order fixed. A fee
  // with a 10 percent discount, no tax and no period gives Price, Discount, Payment Gateway
  // Charge.
  return [
    { label: 'Price', value: money(planFee, currency) },
    ...(hasPeriod ? [{ label: 'Time Period', value: [feeFrom, feeTo].map(getFullDateAndTime) }] : []),
    ...(discountPercentage > 0 ? [{ label: 'Discount', value: `${discountPercentage} %` }] : []),
    ...(taxes > 0 ? [{ label: 'GST', value: money(taxes, currency) }] : []),
    { label: 'Payment Gateway Charge', value: money(otherCharges, currency) },
  ]
}

const Loading = () => (
  <View style={styles.loading}>
    <CircularLoader size="large" />
    <Text style={styles.waiting}>Loading payment details ...</Text>
  </View>
)

/** Where a student buys a whole recorded course. */
export function PurchaseEntireCourse(props: Page) {
  const { courseId } = props.route.params
  const { course: word } = useWords()
  // The id is part of the key, so another course is loaded on its own.
  const load = useLoad(['course', courseId], () => getCourseById(courseId))
  return (
    <Screen title={`Purchase ${word}`} scroll ground={colors.ground}>
      <Loaded load={load} missing={`${word} Not Found`}>
        {(course) => <Payment {...props} course={course} />}
      </Loaded>
    </Screen>
  )
}

/**
 * Names what is bought: the learning path's id if the course has one, otherwise the course's own.
 * Fee calculation, coupon and payment all get this same shape, so they must keep using this helper
 * to speak of the same purchase.
 */
const wholeOf = ({ id, learningPath }: CourseRecord) => ({ id: learningPath?.id ?? id, lPids: [] })

/**
 * Stands between course and details to settle the address and the first fee. The order matters: no
 * fee is asked for without an address, and the details need a fee to start from.
 */
function Payment(props: Page & { course: CourseRecord }) {
  const { course } = props
  const address = useAddress()
  // Taxes depend on where the buyer lives.
  const home = JSON.stringify(address)
  // The address is part of the key, so a changed one leads to a new calculation. `when` holds the
  // request back while there is no address, since the hook has to run before the early return
  // below.
  const load = useLoad(
    ['wholeCourseFee', course.id, home],
    () => calculateRecordedCourseFeeApi(course.id, { couponCode: '', lpFeeReq: wholeOf(course) }),
    { when: address !== null, fresh: true },
  )
  // Must stay below the hooks, which React needs in the same order on every render.
  if (address === null) return <AddressRequired />
  return (
    <Loaded load={load} skeleton={<Loading />}>
      {(fee) => <Details key={home} {...props} start={fee} />}
    </Loaded>
  )
}

/**
 * Shows the fee and takes the payment. Its parent gives it the address as key, so a new address
 * mounts it afresh and coupon and payment state begin again from the new `start`.
 */
function Details({ course, start }: Page & { course: CourseRecord; start: FeeCalculationRecord }) {
  const words = useWords()
  const modules = wholeOf(course)
  // Until this is true the button reads "Please wait..." and can't be pressed.
  const ready = useProductStore()
  const coupon = useCoupon(course.id, start, modules, somethingWrong)
  const road = usePaymentRoad({ course, modules, ownPage: true })
  // From here on the coupon's fee counts, not `start`. Rows, total, the check below and `road.pay`
  // must share it, or the buyer would be charged something other than what is shown.
  const { fee } = coupon
  // A fee that is too small replaces the rows with a refusal, hides the total and disables the
  // button. The coupon box stays, so the buyer can still change the coupon.
  const cannotPay = isTooSmall(fee)
  return (
    <>
      <View style={styles.card}>
        <Text style={text.heading}>Payment Details</Text>
        {cannotPay ? (
          <Text style={styles.refusal}>
            Cannot process payment this time. Please contact your {words.course_small} admin for help.
          </Text>
        ) : (
          <FeeBlocks blocks={[{ lines: linesOf(fee) }]} />
        )}
        <CouponBox coupon={coupon} course={course} />
        {!cannotPay && (
          <View style={styles.total}>
            <Text style={text.strong}>Grand Total</Text>
            <Text style={styles.amount}>{money(fee.total, fee.currency)}</Text>
          </View>
        )}
      </View>
      <Button
        title={ready ? 'Buy Now' : 'Please wait...'}
        busy={road.busy}
        disabled={!ready || cannotPay || coupon.undecided}
        onPress={() => road.pay(coupon.applied, fee)}
      />
      <PaymentNote road={road} />
      <ProcessingSheet busy={road.covers} onClose={road.holds ? undefined : road.close} />
      <GatewayNoneDialog visible={road.shown === 'offline'} fee={road.fee} onRequestClose={road.close} />
    </>
  )
}

const styles = StyleSheet.create({
  loading: { alignItems: 'center', gap: space.m, paddingVertical: space.xxl },
  waiting: { ...text.small, fontStyle: 'italic' },
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  refusal: { ...text.body, paddingVertical: space.xl, textAlign: 'center' },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  amount: { ...text.heading, fontWeight: 'bold', color: colors.accent },
})
