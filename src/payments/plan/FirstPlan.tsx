/*
 * Shows the fee plan for somebody who begins a course and hands it over when the parent asks
 * through the ref, as it has no save button. The values come from the course by way of planValues,
 * with the parent's dates laid over them, and date changes are reported back up by an effect.
 * check runs the form's checks and, if they pass, turns the values into a record.
 */
import { useEffect, useImperativeHandle, useState, type Ref } from 'react'
import { ClassroomPaymentType } from '@/core/common/enums'
import type { FirstPlanRecord } from '@/records/admission'
import type { CourseRecord } from '@/records/course'
import { useForm } from '@/ui/form/useForm'
import { PlanCategories } from './PlanCategories'
import { PlanDates } from './PlanDates'
import { PlanFee } from './PlanFee'
import { listedFee } from './planFee'
import { firstPlanChecks, planValues, type PlanValues } from './planForm'

export interface FirstPlanHandle {
  /** null after it has said what is wrong. */
  check(): FirstPlanRecord | null
}

/**
 * The row's months text is taken out and becomes a numeric feeCollectionInterval for custom
 * payment alone: "3" turns into 3. Other rows keep whatever interval they came with.
 */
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

type Dates = Pick<PlanValues, 'start' | 'end'>

/**
 * A category without a collection date takes the plan's start; one that has its own keeps it.
 */
const begun = (values: PlanValues, { start, end }: Dates): PlanValues => ({
  ...values,
  start,
  end,
  categories: values.categories.map((row) => ({ ...row, collectFeeFrom: row.collectFeeFrom || start })),
})

interface Props {
  course: CourseRecord
  /** The name. */
  student: string
  /** From when to when it lasts: that stays when another course is chosen. */
  dates: Dates
  onDates(dates: Dates): void
  ref: Ref<FirstPlanHandle>
}

/** The fee plan with which somebody begins a course. */
export function FirstPlan({ course, student, dates, onDates, ref }: Props) {
  const [now] = useState(() => new Date())
  const form = useForm(() => begun(planValues(course, null, now), dates), firstPlanChecks)
  const { start, end } = form.values
  // onDates should keep its identity between renders, since a new function runs this effect again
  // even when the dates are unchanged.
  useEffect(() => onDates({ start, end }), [onDates, start, end])
  // Without a dependency list the handle is renewed at each render, so check works with the
  // current form.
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
