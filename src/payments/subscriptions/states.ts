/*
 * Turns subscription and invoice statuses into words for the screen, for subscriptions with a
 * colour as well. A status missing from a table is shown as it came, so a new one from the server
 * still displays.
 */
import { getDateOnly } from '@/core/common/times'
import { colors } from '@/ui/design'

const grey = colors.soft
const states: Record<string, [text: string, color: string]> = {
  incomplete: ['Inclomplete', grey],
  trialing: ['Trial period', grey],
  active: ['Active', colors.success],
  past_due: ['Past due', colors.warning],
  unpaid: ['Paused', colors.warning],
  paused: ['Paused', colors.warning],
  incomplete_expired: ['Failed to Activate', colors.danger],
  canceled: ['Cancelled', colors.danger],
}
/**
 * `hasOwn` keeps inherited names such as "constructor" from passing as a status. An unknown "foo"
 * gives ["foo", grey].
 */
export const subscriptionState = (status = '') =>
  Object.hasOwn(states, status) ? states[status]! : ([status, grey] as const)

/** Nothing is left to be cancelled. */
export const isOver = (status?: string) => status === 'incomplete_expired' || status === 'canceled'

const invoices: Record<string, string> = {
  draft: 'Not Ready',
  open: 'Open',
  paid: 'Paid',
  uncollectible: 'Uncollectible',
  void: 'Cancelled',
}
export const invoiceState = (status = '') => (Object.hasOwn(invoices, status) ? invoices[status]! : status)

export const periodText = (from?: string, to?: string) => `${getDateOnly(from)} - ${getDateOnly(to)}`
