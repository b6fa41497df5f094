import { useEffect, useRef, useState } from 'react'
import { getCourseById } from '@/api/courses'
import { createPaymentIntentApi } from '@/api/payments'
import { deliver } from '@/core/services/attempt'
import { CourseTypes } from '@/core/common/enums'
import { failureText, somethingWrong, retryDelay } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { sessionNumber } from '@/core/user/session'
import { showFailure, showToast } from '@/core/common/toast'
import { hasEntered } from '@/payments/road/hasEntered'
import { sayProcessing } from '@/payments/road/sayProcessing'
import type { BillingDetails, Cards } from '@/platform/cards'
import type { CourseRecord } from '@/records/course'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'

interface Payment {
  course: CourseRecord
  couponCode?: string
  learningPath?: ModuleFeeTreeRecord
}
interface Outcome {
  refused(message: string): void
  done(): void
}

/** Charges a card for a course, once, and waits until the course shows it. */
export function useCardPayment(
  { course, couponCode = '', learningPath }: Payment,
  { refused, done }: Outcome,
) {
  const [busy, setBusy] = useState(false)
  const state = useRef({ busy: false, open: true })
  useEffect(() => {
    const held = state.current
    held.open = true
    return () => void (held.open = false)
  }, [])

  async function charge(cards: Cards, billing: BillingDetails): Promise<boolean> {
    const method = await cards.createPaymentMethod(billing)
    const modules = course.courseType === CourseTypes.RECORDED && { lpFeeCalculateReq: learningPath }
    const intent = { couponCode, ...modules, paymentMethodId: method.id }
    const { clientSecret } = await createPaymentIntentApi(course.id, intent)
    return cards.confirmPayment(clientSecret, billing)
  }

  /** The card provider tells the institution in its own time. */
  async function paidCourse(): Promise<CourseRecord | undefined> {
    while (state.current.open) {
      const found = await deliver(() => getCourseById(course.id))
      if (!found || hasEntered(course, found)) return found
      await new Promise((resolve) => setTimeout(resolve, retryDelay))
    }
    return undefined
  }

  async function pay(cards: Cards, billing: BillingDetails) {
    if (state.current.busy) return
    state.current.busy = true
    setBusy(true)
    const session = sessionNumber
    try {
      if (!(await charge(cards, billing))) return showFailure(somethingWrong)
      const paid = await paidCourse()
      if (session !== sessionNumber) return
      const { open } = state.current
      if (paid) {
        if (paid.plan) observables.triggerPaymentPlanUpdateObservable({ id: paid.id, paymentPlan: paid.plan })
        observables.triggerCourseObservable({ delete: false, course: paid })
        showToast('Success')
      } else if (open) sayProcessing()
      // The card has been charged: the form doesn't stay ready to do it again.
      if (open) done()
    } catch (error) {
      refused(error instanceof Error ? error.message : failureText(error))
    } finally {
      state.current.busy = false
      setBusy(false)
    }
  }
  return { busy, pay }
}
