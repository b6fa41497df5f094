import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { createPaymentIntentApi } from '@/api/payments'
import { CourseRole, CourseTypes } from '@/core/common/enums'
import { showFailure } from '@/core/common/toast'
import { getCourse } from '@/core/kept/cache'
import { failureText, networkFailed, somethingWrong } from '@/core/services/failure'
import { auth, sessionNumber } from '@/core/user/session'
import { changedText, isSameFee } from '@/payments/road/sameFee'
import { isPaidAlready, isPaidSince, paidState } from '@/payments/road/settle'
import { usePaying } from '@/payments/road/usePaying'
import type { BillingDetails, Cards } from '@/platform/cards'
import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { cardIntents, chargeSeen, isCharged, mayBeCharged, type CardIntent } from './cardIntents'

interface Payment {
  fee: FeeCalculationRecord
  course: CourseRecord
  couponCode?: string
  learningPath?: ModuleFeeTreeRecord
}
interface Outcome {
  refused(message: string): void
  /** It doesn't cost what the payer has seen: nothing was charged. */
  changed(fee: FeeCalculationRecord): void
  done(): void
}

/** Charges a card for a course, once, and waits until the course shows it. */
export function useCardPayment(
  { fee, course, couponCode = '', learningPath }: Payment,
  { refused, done, ...on }: Outcome,
) {
  const road = usePaying(course.id, done)

  async function newIntent(cards: Cards, billing: BillingDetails): Promise<CardIntent> {
    const isFirst = course.role === CourseRole.GUEST || !!couponCode || !!learningPath
    const asked = isFirst ? { couponCode, ...(learningPath && { lpFeeReq: learningPath }) } : {}
    const now = await calculateCourseFeeApi(course.id, asked, fee.askedIn)
    if (!isSameFee(fee, now)) {
      if (road.isOpen()) on.changed(now)
      throw new Error(changedText(now))
    }
    const method = await cards.createPaymentMethod(billing)
    const modules = course.courseType === CourseTypes.RECORDED && { lpFeeCalculateReq: learningPath }
    const request = { couponCode, ...modules, paymentMethodId: method.id }
    const { clientSecret } = await createPaymentIntentApi(course.id, request, fee.askedIn)
    const before = paidState(getCourse(course.id) ?? course)
    return { course: course.id, secret: clientSecret, before, time: Date.now() }
  }

  /** Whether an earlier charge went through though its answer was lost: the provider knows, or the course. */
  async function wasCharged(intent: CardIntent): Promise<boolean> {
    try {
      return await isCharged(intent)
    } catch {
      if (!mayBeCharged(intent)) return false
      const now = await getCourseById(course.id).catch(() => undefined)
      if (!now || paidState(now) === intent.before) throw new Error(networkFailed)
      return true
    }
  }

  async function charge(cards: Cards, billing: BillingDetails): Promise<CardIntent | undefined> {
    const payer = auth.id
    const intent = await newIntent(cards, billing)
    await cardIntents.keep(course.id, intent, payer)
    try {
      return (await cards.confirmPayment(intent.secret, billing)) ? intent : undefined
    } catch (error) {
      // It stays noted: what the provider still works on may be charged yet, and the next press asks once more.
      if (await wasCharged(intent)) return intent
      throw error
    }
  }

  async function pay(cards: Cards, billing: BillingDetails) {
    const session = sessionNumber
    try {
      await road.pay(async (taken) => {
        // Its own last charge may be what has been paid, unless the payer has seen that it was, and buys more.
        const former = cardIntents.waiting(course.id)
        const isTaken = !!former && !isPaidSince(former.before, course) && (await wasCharged(former))
        if (!isTaken && (await isPaidAlready(course))) return road.leave()
        const intent = isTaken ? former : await charge(cards, billing)
        // Who was signed out meanwhile is told at the next sign-in.
        if (session !== sessionNumber) return
        if (!intent) return showFailure(somethingWrong)
        taken()
        await chargeSeen(intent)
        road.leave()
      })
    } catch (error) {
      if (session === sessionNumber) refused(error instanceof Error ? error.message : failureText(error))
    }
  }
  return { paying: road.paying, covers: road.covers, pay }
}
