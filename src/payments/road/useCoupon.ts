import { useState } from 'react'
import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { failureText } from '@/core/services/failure'
import type { Id } from '@/records/common'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { useAction } from '@/ui/data/useAction'
import { patterns } from '@/ui/form/patterns'

/** A fee that is reckoned anew with a coupon, and without it. */
export function useCoupon(
  courseId: Id,
  start: FeeCalculationRecord,
  selection?: ModuleFeeTreeRecord,
  /** A toast beside the service's own words. */
  refusal: string | null = null,
) {
  const [fee, setFee] = useState(start)
  const [code, setCode] = useState('')
  const [error, setError] = useState('')
  const [isOpen, setIsOpen] = useState(false)
  const [applied, setApplied] = useState('')
  const reckon = useAction(
    (couponCode: string) =>
      calculateCourseFeeApi(courseId, { couponCode, ...(selection && { lpFeeReq: selection }) }),
    {
      done(reply, couponCode) {
        setFee(reply)
        setApplied(couponCode)
        // It may have been typed on meanwhile.
        setCode(couponCode)
        setIsOpen(!!couponCode)
      },
      failed: refusal,
      undo: (failure) => setError(failureText(failure)),
    },
  )
  const form = (open: boolean) => () => {
    setCode('')
    setError('')
    setIsOpen(open)
  }
  return {
    fee,
    code,
    error,
    isOpen,
    /** The code in force; empty without one. */
    applied,
    busy: reckon.busy,
    /** Nothing can be paid while a code is being typed. */
    undecided: reckon.busy || (isOpen && !applied),
    open: form(true),
    cancel: form(false),
    type(text: string) {
      setCode(text)
      setError('')
    },
    apply: () => (patterns.coupon.test(code) ? reckon.start(code) : setError('Enter a valid coupon code')),
    remove: () => reckon.start(''),
  }
}
export type Coupon = ReturnType<typeof useCoupon>
