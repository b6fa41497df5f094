import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { calculateCourseFeeApi, confirmInAppPurchaseApi, joinBySkipGatewayApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { createOrderApi, verifySignatureApi } from '@/api/payments'
import { deliver } from '@/core/deliver'
import { environmentsProd, orderGatewayScript } from '@/core/env'
import { CourseTypes } from '@/core/enums'
import { failureText, isOffline, somethingWrong } from '@/core/failure'
import { observables } from '@/core/hubs/observables'
import { manifest } from '@/core/manifest'
import { getEnterprise, user } from '@/core/session'
import { showToast } from '@/core/toast'
import { openCheckout } from '@/platform/checkout'
import { buy, finish, PurchaseCancelled } from '@/platform/storePurchase'
import type { ApiErrorRecord, Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { confirm } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

const failed = 'Something went wrong. Try again later'

export interface PaymentOptions {
  course: CourseRecord
  /** What is bought of a recorded course, where that is settled beforehand. */
  modules?: ModuleFeeTreeRecord
  /** What an order names besides the coupon and the modules, when it isn't a first purchase. */
  order?: { currency?: string; amount?: number }
  /** Runs with the course as it is once it has been paid. */
  paid(course: CourseRecord): void
  /** Where cards are taken, if not on the page for a single payment. */
  card?(fee: FeeCalculationRecord, couponCode: string): boolean
  /** Returns whether it has dealt with a refused calculation. */
  refused?(error: ApiErrorRecord): boolean
}

/** An answer that must be had: money has already changed hands. */
const sure = async <T>(send: () => Promise<T>): Promise<T | undefined> =>
  send().catch((error: unknown) => {
    if (isOffline(error)) return deliver(send)
    throw error
  })

async function checkOut(course: { id: Id; name?: string }, order: object) {
  const { individualRazorpayGateway, razorpayKey } = getEnterprise()
  const { orderID, amount, currency } = await createOrderApi(course.id, order)
  // The sheet first shows that a payment is under way.
  await new Promise((resolve) => setTimeout(resolve, 300))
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
export function usePaymentRoad({ course, order, paid, card, refused, ...options }: PaymentOptions) {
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

  /** Everybody who shows the course gets it as it now is. */
  async function settle() {
    const reloaded = await deliver(() => getCourseById(course.id))
    if (!reloaded) return showToast(failed)
    announce(reloaded)
    if (isOpen.current) paid(reloaded)
  }

  /** One payment at a time, whatever happens to the page meanwhile. */
  async function run(way: () => Promise<void>) {
    if (isPaying.current) return
    isPaying.current = true
    setPaying(true)
    await way().catch((error: unknown) => showToast(failureText(error, failed)))
    isPaying.current = false
    setPaying(false)
    close()
  }

  const modules = selection && { lpFeeReq: selection }
  const throughGateway = (couponCode: string) => async () => {
    const result = await checkOut(course, order ?? { couponCode, ...modules }).catch(() => undefined)
    if (!result) return showToast(failed)
    const reply = await sure(() => verifySignatureApi(result))
    if (reply?.paymentStatus === 'success')
      showToast(course.courseType === CourseTypes.RECORDED ? 'Payment Success' : 'Success')
    else
      void confirm({
        title: 'Processing',
        text: 'Something went wrong. Please check your payment history page to know more about this transaction',
        icon: 'time-outline',
        yes: 'Ok',
      })
    await settle()
  }
  const forNothing = (couponCode: string) => async () => {
    const reply = await joinBySkipGatewayApi(course.id, { couponCode, ...modules }).catch(() => null)
    if (!reply) return showToast(somethingWrong)
    if (order) showToast('Success')
    await settle()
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
        if (isOpen.current) paid(confirmed)
      }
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
        if (!card?.(current, couponCode))
          goTo(navigation, 'StripePayment', { fee: current, couponCode, course, learningPath: selection })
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
