/*
 * Holds what the app knows about the stages of an enquiry: label, colour, which stages are final
 * and which may follow. The badge, the card and the status page all read it from here.
 */
import type { CourseEnquiryRecord } from '@/records/work'
import { colors } from '@/ui/design'

export type EnquiryStatus = NonNullable<CourseEnquiryRecord['status']>
/** What the staff can make of an enquiry. */
export type EnquiryAnswer = Exclude<EnquiryStatus, 'new'>

/**
 * The Record type makes the compiler demand an entry here for each new status.
 */
const states: Record<EnquiryStatus, { label: string; color: string }> = {
  new: { label: 'NEW', color: colors.accent },
  contacted: { label: 'CONTACTED', color: colors.warning },
  offer_accepted: { label: 'ACCEPTED', color: colors.success },
  offer_declined: { label: 'DECLINED', color: colors.danger },
}

/**
 * Only the table's own keys count, so a status such as 'toString' gives undefined, not an
 * inherited function.
 */
const stateOf = (status: string | undefined) =>
  status && Object.hasOwn(states, status) ? states[status as EnquiryStatus] : undefined

export const getEnquiryStatus = (status: string | undefined) => stateOf(status)?.label
export const getStatusButtonColor = (status: string | undefined) => stateOf(status)?.color

/** Nothing changes any more. */
export const isAnswered = (status: string | undefined): boolean =>
  status === 'offer_accepted' || status === 'offer_declined'

/**
 * A new enquiry has three answers; 'contacted' has two, as it can't be contacted again. Final
 * stages are not filtered out here, so callers test isAnswered first.
 */
export const answersTo = (status: string | undefined): EnquiryAnswer[] =>
  status === 'new' ? ['contacted', 'offer_accepted', 'offer_declined'] : ['offer_accepted', 'offer_declined']
