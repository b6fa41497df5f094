import { useEffect, useRef } from 'react'
import { getCourseById } from '@/api/courses'
import { createPaymentIntentApi } from '@/api/payments'
import { CourseRole, CourseTypes } from '@/core/common/enums'
import { showFailure } from '@/core/common/toast'
import { getCourse } from '@/core/kept/cache'
import { failureText, networkFailed, somethingWrong } from '@/core/services/failure'
import { auth, sessionNumber } from '@/core/user/session'
import { dearer, dearerText } from '@/payments/road/dearer'
import { isPaidAlready, paidState } from '@/payments/road/settle'
import { pagePatience, payOnce, useIsUnderWay } from '@/payments/road/underWay'
import type { BillingDetails, Cards } from '@/platform/cards'
import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { cardIntents, chargeSeen, isCharged, type CardIntent } from './cardIntents'

interface Payment {
  fee: FeeCalculationRecord
  course: CourseRecord
  couponCode?: string
  learningPath?: ModuleFeeTreeRecord
}
interface Outcome {
  refused(message: string): void
  /** It costs more than the payer has seen: nothing was charged. */
  dearer(fee: FeeCalculationRecord): void
  done(): void
}

/** Charges a card for a course, once, and waits until the course shows it. */
export function useCardPayment(
  { fee, course, couponCode = '', learningPath }: Payment,
  { refused, done, ...on }: Outcome,
) {
  const busy = useIsUnderWay(course.id)
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])

  async function newIntent(cards: Cards, billing: BillingDetails): Promise<CardIntent> {
    const isFirst = course.role === CourseRole.GUEST || !!couponCode || !!learningPath
    const asked = isFirst ? { couponCode, ...(learningPath && { lpFeeReq: learningPath }) } : {}
    const now = await dearer(course.id, fee, asked)
    if (now) {
      if (isOpen.current) on.dearer(now)
      throw new Error(dearerText(now))
    }
    const method = await cards.createPaymentMethod(billing)
    const modules = course.courseType === CourseTypes.RECORDED && { lpFeeCalculateReq: learningPath }
    const request = { couponCode, ...modules, paymentMethodId: method.id }
    const { clientSecret } = await createPaymentIntentApi(course.id, request, fee.askedIn)
    const before = paidState(getCourse(course.id) ?? course)
    return { course: course.id, secret: clientSecret, before }
  }

  /** Whether an earlier charge went through though its answer was lost: the provider knows, or the course. */
  async function wasCharged(intent: CardIntent): Promise<boolean> {
    try {
      return await isCharged(intent)
    } catch {
      const now = await getCourseById(course.id).catch(() => undefined)
      if (!now) throw new Error(networkFailed)
      return paidState(now) !== intent.before
    }
  }

  async function charge(cards: Cards, billing: BillingDetails): Promise<CardIntent | undefined> {
    const payer = auth.id
    const former = cardIntents.waiting(course.id)
    if (former && (await wasCharged(former))) return former
    const intent = await newIntent(cards, billing)
    await cardIntents.keep(course.id, intent, payer)
    try {
      return (await cards.confirmPayment(intent.secret, billing)) ? intent : undefined
    } catch (error) {
      if (await wasCharged(intent)) return intent
      await cardIntents.drop(course.id)
      throw error
    }
  }

  async function pay(cards: Cards, billing: BillingDetails) {
    const session = sessionNumber
    try {
      await payOnce(course.id, async () => {
        // Its own last charge may be what has been paid.
        if (!cardIntents.waiting(course.id) && (await isPaidAlready(course))) return done()
        const intent = await charge(cards, billing)
        // Who was signed out meanwhile is told at the next sign-in.
        if (session !== sessionNumber) return
        if (!intent) return showFailure(somethingWrong)
        // The card has been charged: the form doesn't stay ready to do it again.
        const leave = () => isOpen.current && done()
        const late = setTimeout(leave, pagePatience)
        await chargeSeen(intent)
        clearTimeout(late)
        leave()
      })
    } catch (error) {
      if (session === sessionNumber) refused(error instanceof Error ? error.message : failureText(error))
    }
  }
  return { busy, pay }
}
