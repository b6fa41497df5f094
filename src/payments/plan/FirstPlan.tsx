import { useImperativeHandle, useState, type Ref } from 'react'
import { ClassroomPaymentType } from '@/core/common/enums'
import type { FirstPlanRecord } from '@/records/admission'
import type { CourseRecord } from '@/records/course'
import { useForm } from '@/ui/form/useForm'
import { PlanCategories } from './PlanCategories'
import { PlanDates } from './PlanDates'
import { PlanFee } from './PlanFee'
import { listedFee } from './planFee'
import { planChecks, planValues, type PlanValues } from './planForm'

export interface FirstPlanHandle {
  /** null after it has said what is wrong. */
  check(): FirstPlanRecord | null
}

const planOf = (values: PlanValues): FirstPlanRecord => ({
  planStart: values.start,
  planEnd: values.end,
  fee: values.fee,
  currency: values.currency,
  paymentType: values.paymentType,
  feeCollectionInterval: values.months,
  otherFeeCategories: values.categories.map(({ months, ...category }) =>
    category.paymentType === ClassroomPaymentType.CUSTOM_PAYMENT
      ? { ...category, feeCollectionInterval: Number(months) }
      : category,
  ),
})

interface Props {
  course: CourseRecord
  /** The name. */
  student: string
  /** Scrolls to the section in which something is wrong. */
  reveal(section: string): void
  ref: Ref<FirstPlanHandle>
}

/** The fee plan with which somebody begins a course. */
export function FirstPlan({ course, student, reveal, ref }: Props) {
  const [now] = useState(() => new Date())
  const form = useForm(() => planValues(course, null, now), planChecks, reveal)
  useImperativeHandle(ref, () => ({
    check() {
      const values = form.check()
      return values && planOf(values)
    },
  }))
  return (
    <>
      <PlanDates form={form} now={now} together />
      <PlanFee form={form} course={course} feeOf={listedFee} withSymbol />
      {!!course.otherFeeCategories?.length && (
        <PlanCategories form={form} course={course} student={student} />
      )}
    </>
  )
}
