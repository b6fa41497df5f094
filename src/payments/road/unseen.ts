import { showToast } from '@/core/common/toast'
import { errand } from '@/core/services/outbox'
import type { Id } from '@/records/common'
import { sayProcessing } from './sayProcessing'
import { settle } from './settle'

interface Unseen {
  course: Id
  /** What the course showed before. */
  before: string
  until: number
  /** What the payer reads once the course shows it, where nothing was said before. */
  words: string
  /** What was done may change nothing of the course, such as a paid invoice: then nothing is said. */
  isQuiet?: boolean
}

/** So long the services may take to count a payment. */
export const patience = 15 * 60_000

/** For whoever may have paid, while nobody can tell yet. */
export const mayBePaid = 'Your last payment may still go through. Please try again in a few minutes.'

/**
 * Payments that were made, and that their course doesn't show yet: until it does, or the time is over, nobody is asked
 * to pay for it again, in no run of the app.
 */
export const unseen = errand<Unseen, boolean>('unseenPayment', {
  // A clock that was set back meanwhile makes nobody wait for longer.
  send: ({ course, before, until }) => settle(course, before, Math.min(until - Date.now(), patience)),
  done(isShown, { words, isQuiet }) {
    if (isShown) {
      if (words) showToast(words)
    } else if (!isQuiet) sayProcessing()
  },
})

/** Goes before whatever else is kept of the payment is forgotten. The payer may have signed out meanwhile. */
export const noteUnseen = (
  payer: Id | undefined,
  course: Id,
  before: string,
  words = '',
  isQuiet = false,
): Promise<void> =>
  unseen.keep(course, { course, before, until: Date.now() + patience, words, isQuiet }, payer)

/** Resolves with whether the course shows in time what was noted. */
export async function untilSeen(course: Id): Promise<boolean> {
  const noted = unseen.waiting(course)
  return !noted || !!(await unseen.post(course, noted).catch(() => false))
}
