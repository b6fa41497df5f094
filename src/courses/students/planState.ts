import { endOfDay } from 'date-fns/endOfDay'
import { CourseTypes } from '@/core/common/enums'
import { dayText, getDateOnly, serverDay, serverTime } from '@/core/common/times'
import type { CourseRecord } from '@/records/course'
import type { FeePlanRecord } from '@/records/fee'

type Plan = FeePlanRecord | null | undefined

/** The day on which a time falls here. */
const dayOf = (time: string | null | undefined) => {
  const date = serverTime(time)
  return date && dayText(date)
}

/** Paid up to a day that has come, though the plan goes on. A plan paid to its end is never due. */
function getPlanDue({ planEnd, planExpiry }: FeePlanRecord, now: Date): boolean {
  const [expiry, end] = [dayOf(planExpiry), dayOf(planEnd)]
  return !!expiry && expiry <= dayText(now) && (!end || expiry < end)
}

function getPlanEnd({ planEnd }: FeePlanRecord, now: Date): boolean {
  const end = dayOf(planEnd)
  return !!end && end <= dayText(now)
}

/** The access lasts until the end of its last day. */
function showAccessDisabled({ disableAccess }: FeePlanRecord, now: Date): boolean {
  const last = serverDay(disableAccess?.nextDisableTime)
  return !!last && now > endOfDay(last)
}

/** What the row of a student says about the fee plan. */
export function planLabels({ courseType }: CourseRecord, plan: Plan, now = new Date()): string[] {
  if (!plan) return []
  return [
    plan.paymentSubscribed ? 'Subscription Active' : '',
    courseType === CourseTypes.LIVE && getPlanDue(plan, now) ? 'Payment Due' : '',
    showAccessDisabled(plan, now) ? 'Access Disabled' : '',
    getPlanEnd(plan, now) ? 'Plan Ended' : '',
  ].filter(Boolean)
}

/** "Expiry : 05 Mar 2026"; nothing for a plan that has never been paid. */
export function expiryText(plan: Plan, now = new Date()): string {
  const [start, expiry] = [serverTime(plan?.planStart), serverTime(plan?.planExpiry)]
  if (!expiry || (start && expiry <= start)) return ''
  return `${now > expiry ? 'Expired on ' : 'Expiry : '}${getDateOnly(plan?.planExpiry)}`
}

/** Paid to the end of the plan: nothing will be switched off. */
export function isPaidUp({ planEnd, planExpiry }: FeePlanRecord): boolean {
  const [end, expiry] = [serverTime(planEnd), serverTime(planExpiry)]
  return !!end && !!expiry && end <= expiry
}
