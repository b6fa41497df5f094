/*
 * Turns the dates of a fee plan into sentences, and decides whether its next fee can be paid now.
 * planWords describes the state and renewal gives the lines beside the pay button; both read the
 * dates through timesOf, so they agree on what is paid up. planWords also asks renewal, so that a
 * blocked student who can pay gets the offer rather than a bare notice.
 */
import { endOfDay } from 'date-fns/endOfDay'
import { format } from 'date-fns/format'
import { lastAccessDay } from '@/core/user/access'
import { calculateDifferenceFromToday, serverTime } from '@/core/common/times'
import { getLanguage } from '@/core/common/words'
import type { FeePlanRecord } from '@/records/fee'

const shown = (time: Date | undefined) => (time ? format(time, 'dd MMM yyyy hh:mm a') : '')
/**
 * A missing time counts as 0, which is never ahead, so the wording falls to the past form.
 */
const isAhead = (time: string | null | undefined) => (serverTime(time) ?? 0) > new Date()

export interface PlanLine {
  title?: string
  text?: string
  /** Stands out at the end of the text. */
  time?: string
  tone: 'good' | 'due' | 'plain'
}

/**
 * A plan is paid up when the paid time reaches its end, equality included. Without an end or a
 * paid time it is never paid up.
 */
function timesOf(plan: FeePlanRecord) {
  const [start, end, paid] = [plan.planStart, plan.planEnd, plan.planExpiry].map(serverTime)
  return { start, end, paid, isPaidUp: !!end && !!paid && paid >= end }
}

/**
 * The last day still counts in full: with 12 March as the last day, the block begins once that day
 * is over. No last day means no block.
 */
function isBlocked(plan: FeePlanRecord): boolean {
  const last = lastAccessDay(plan)
  return !!last && endOfDay(last) < new Date()
}

/** What a student should know about a fee plan, line by line. */
export function planWords(plan: FeePlanRecord): PlanLine[] {
  const { start, end, paid, isPaidUp } = timesOf(plan)
  // A subscription gets a single line and returns early, so the lines on dues and blocked access
  // below don't apply to it.
  if (plan.paymentSubscribed) {
    if (!isPaidUp) {
      // One second after the paid time: paid until 23:59:59 on 31 March shows the invoice at 12:00
      // AM on 1 April.
      const next = paid && new Date(paid.getTime() + 1000)
      return [
        {
          title: 'Subscription Enabled.',
          text: 'Your next invoice will be charged on',
          time: shown(next),
          tone: 'good',
        },
      ]
    }
    const when = isAhead(plan.planEnd) ? 'will end on' : 'has ended at'
    const text = `No upcoming invoices. Your subscription ${when}`
    return [{ title: 'Subscription Enabled.', text, time: shown(end), tone: 'good' }]
  }
  const lines: PlanLine[] = []
  // Paid time before the start means that no part of the plan is paid. The next check asks for the
  // opposite, so these two lines don't appear together; equal times give neither.
  if (paid && start && paid < start) lines.push({ title: 'Fee Payment Required!', tone: 'due' })
  if (paid && start && paid > start && !isPaidUp) {
    const when = isAhead(plan.planExpiry) ? 'will expire on' : 'has expired at'
    lines.push({ text: `Your plan ${when}`, time: shown(paid), tone: 'due' })
  }
  if (isPaidUp) {
    const when = isAhead(plan.planEnd) ? 'will end on' : 'has ended at'
    lines.push({ title: 'No Upcoming Payments!', text: `Your plan ${when}`, time: shown(end), tone: 'plain' })
  }
  // Staff can end the access of somebody who has paid, too.
  if (isBlocked(plan) && !renewal(plan)) lines.push({ title: 'Access Disabled', tone: 'due' })
  return lines
}

/** What happens if the next fee isn't paid; undefined while it can't be paid yet, or needn't. */
export function renewal(plan: FeePlanRecord): string[] | undefined {
  const { start, paid, isPaidUp } = timesOf(plan)
  // Due when nothing is paid yet, or from five days before the expiry onwards; a time already past
  // gives a negative difference and stays due.
  const isDue = (!!paid && !!start && paid < start) || calculateDifferenceFromToday(plan.planExpiry) <= 5
  // Being paid up or subscribed outweighs a near expiry, so a plan that ends in two hours but is
  // paid to its end offers no payment.
  if (isPaidUp || !isDue || plan.paymentSubscribed) return undefined
  const place = getLanguage().classroom_small
  const lastDay = lastAccessDay(plan)
  const blocked = lastDay && endOfDay(lastDay)
  // Stands alone when no last day is set, and follows the warning when the block is still ahead.
  // After the block it would be untrue, so another line replaces it.
  const inTime = `Pay now to access this ${place} without any interruptions`
  if (!blocked) return [inTime]
  if (isBlocked(plan)) return [`Pay now to get access in this ${place} again`]
  return [`You will be blocked from this ${place} on ${shown(blocked)}`, inTime]
}
