import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { calculateCourseFeeApi, confirmInAppPurchaseApi, joinBySkipGatewayApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { createOrderApi, verifySignatureApi } from '@/api/payments'
import { deliver } from '@/core/services/attempt'
import { environmentsProd, orderGatewayScript } from '@/core/services/env'
import { CourseTypes } from '@/core/common/enums'
import { failureText, somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { manifest } from '@/core/user/manifest'
import { getEnterprise, sessionNumber, user } from '@/core/user/session'
import { showFailure, showToast } from '@/core/common/toast'
import { openCheckout } from '@/platform/checkout'
import { buy, finish, PurchaseCancelled } from '@/platform/storePurchase'
import type { ApiErrorRecord, Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { confirm } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { closePage, goTo, replacePage } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { hasEntered } from './hasEntered'
import { leaveForCourse } from './leaveForCourse'
import { sayProcessing } from './sayProcessing'
import { sure } from './sure'

const failed = 'Something went wrong. Try again later'

export interface PaymentOptions {
  course: CourseRecord
  /** What is bought of a recorded course, where that is settled beforehand. */
  modules?: ModuleFeeTreeRecord
  /** What an order names besides the coupon and the modules, when it isn't a first purchase. */
  order?: { currency?: string; amount?: number }
  /** The key of a page that is there for this purchase alone: it gives way to the course, or to the one for cards. */
  page?: string
  /** Runs as soon as the payment is through. */
  paid?(): void
  /** Where cards are taken, if not on the page for a single payment. */
  card?(fee: FeeCalculationRecord, couponCode: string): boolean
  /** Returns whether it has dealt with a refused calculation. */
  refused?(error: ApiErrorRecord): boolean
}

async function checkOut(course: { id: Id; name?: string }, order: object) {
  const { individualRazorpayGateway, razorpayKey } = getEnterprise()
  const session = sessionNumber
  const { orderID, amount, currency } = await createOrderApi(course.id, order)
  // The sheet first shows that a payment is under way.
  await new Promise((resolve) => setTimeout(resolve, 300))
  if (session !== sessionNumber) throw new Error('The order belongs to somebody who has signed out')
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
}

/**
 * The one way in which fees are paid: the server says what is owed and which of its ways the payment takes. Draw
 * `PaymentSheets` with what this returns.
 */
export function usePaymentRoad({ course, order, page, paid, card, refused, ...options }: PaymentOptions) {
  const navigation = useNavigation<AppNavigation>()
  const [fee, setFee] = useState<FeeCalculationRecord>({})
  const [chosen, setChosen] = useState<ModuleFeeTreeRecord>()
  const selection = options.modules ?? chosen
  const [shown, setShown] = useState<'fee' | 'offline'>()
  const [paying, setPaying] = useState(false)
  const isPaying = useRef(false)
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])
  const success = course.courseType === CourseTypes.RECORDED ? 'Payment Success' : 'Success'
  const close = () => setShown(undefined)
  const show = (calculation: FeeCalculationRecord) => {
    setFee(calculation)
    setShown('fee')
  }

  const calculation = useAction(
    (modules?: ModuleFeeTreeRecord) =>
      calculateCourseFeeApi(course.id, { couponCode: '', ...(modules && { lpFeeReq: modules }) }),
    {
      done(reply, modules) {
        setChosen(modules)
        show(reply)
      },
      failed: (error) => (refused?.(error) ? null : somethingWrong),
    },
  )

  function leave() {
    if (isOpen.current && page !== undefined) leaveForCourse(navigation, page, course.id)
  }
  function tell(isPaid: boolean, words: string) {
    if (!isPaid) return sayProcessing()
    if (words) showToast(words)
    if (isOpen.current) paid?.()
  }
  /** Everybody who shows the course gets it as it now is. Without an answer, it tells whether it has been paid. */
  async function settle(answer?: boolean, words = success) {
    const session = sessionNumber
    if (answer !== undefined) tell(answer, words)
    const reloaded = await deliver(() => getCourseById(course.id))
    if (session !== sessionNumber) return
    const isPaid = answer ?? (!!reloaded && hasEntered(course, reloaded))
    if (answer === undefined) tell(isPaid, words)
    if (reloaded) announce(reloaded)
    if (!isPaid) return
    if (reloaded) leave()
    // Nobody may be led to pay again.
    else if (isOpen.current && page !== undefined) closePage(navigation, page)
  }

  /** One payment at a time, whatever happens to the page meanwhile. */
  async function run(way: () => Promise<void>) {
    if (isPaying.current) return
    isPaying.current = true
    setPaying(true)
    const session = sessionNumber
    await way().catch((error: unknown) => {
      if (session === sessionNumber) showFailure(failureText(error, failed))
    })
    isPaying.current = false
    setPaying(false)
    close()
  }

  const modules = selection && { lpFeeReq: selection }
  const throughGateway = (couponCode: string) => async () => {
    const session = sessionNumber
    const result = await checkOut(course, order ?? { couponCode, ...modules }).catch(() => undefined)
    const reply = result && (await sure(() => verifySignatureApi(result)))
    if (session !== sessionNumber) return
    if (!result) return showToast(failed)
    await settle(reply && reply.paymentStatus === 'success')
  }
  const forNothing = (couponCode: string) => async () => {
    const reply = await joinBySkipGatewayApi(course.id, { couponCode, ...modules }).catch(() => null)
    if (!reply) return showFailure(somethingWrong)
    await settle(true, order ? 'Success' : '')
  }

  async function inStore(product: string) {
    if (isPaying.current) return
    isPaying.current = true
    observables.triggerLoaderObservable(true)
    try {
      const purchase = await buy(product)
      const request = { purchase, ...(selection && { lpFeeCalculateReq: selection }) }
      const confirmed = await sure(() => confirmInAppPurchaseApi(course.id, request))
      if (confirmed) {
        await finish(purchase)
        announce(confirmed)
        if (isOpen.current) paid?.()
        leave()
      } else await settle()
    } catch (error) {
      if (!(error instanceof PurchaseCancelled)) {
        const text = error instanceof Error ? error.message : failureText(error)
        void confirm({ title: 'purchase error', text, icon: 'alert-circle-outline', yes: 'Ok' })
      }
    } finally {
      isPaying.current = false
      observables.triggerLoaderObservable(false)
    }
  }

  /** "Pay Now", with the coupon in force and what the sheet last showed. */
  function pay(couponCode: string, current: FeeCalculationRecord) {
    switch (current.gateway) {
      case 'IOS_IN_APP_PURCHASE':
        close()
        void inStore((current.inAppProductID ?? fee.inAppProductID)!)
        break
      case 'STRIPE':
        close()
        if (!card?.(current, couponCode)) {
          const payment = { fee: current, couponCode, course, learningPath: selection }
          if (page === undefined) goTo(navigation, 'StripePayment', payment)
          else replacePage(navigation, page, 'StripePayment', payment)
        }
        break
      case 'NONE':
        setFee(current)
        setShown('offline')
        break
      case 'RAZORPAY':
        void run(throughGateway(couponCode))
        break
      case 'SKIP_GATEWAY':
        void run(forNothing(couponCode))
    }
  }

  return {
    fee,
    selection,
    shown,
    paying,
    busy: calculation.busy || paying,
    calculate: (modules?: ModuleFeeTreeRecord) => calculation.start(modules),
    show,
    pay,
    close,
  }
}
export type PaymentRoad = ReturnType<typeof usePaymentRoad>

function announce(course: CourseRecord) {
  if (course.plan) observables.triggerPaymentPlanUpdateObservable({ id: course.id, paymentPlan: course.plan })
  observables.triggerCourseObservable({ delete: false, course })
}
