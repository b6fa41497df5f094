import { variables } from '@/core/common/theme'
import type { CourseEnquiryRecord } from '@/records/work'

export type EnquiryStatus = NonNullable<CourseEnquiryRecord['status']>
/** What the staff can make of an enquiry. */
export type EnquiryAnswer = Exclude<EnquiryStatus, 'new'>

const states: Record<EnquiryStatus, { label: string; color: string }> = {
  new: { label: 'NEW', color: variables.primaryColor },
  contacted: { label: 'CONTACTED', color: '#f0ad4e' },
  offer_accepted: { label: 'ACCEPTED', color: '#28a745' },
  offer_declined: { label: 'DECLINED', color: '#dc3545' },
}

const stateOf = (status: string | undefined) =>
  status && Object.hasOwn(states, status) ? states[status as EnquiryStatus] : undefined

export const getEnquiryStatus = (status: string | undefined) => stateOf(status)?.label
export const getStatusButtonColor = (status: string | undefined) => stateOf(status)?.color

/** Nothing changes any more. */
export const isAnswered = (status: string | undefined): boolean =>
  status === 'offer_accepted' || status === 'offer_declined'

export const answersTo = (status: string | undefined): EnquiryAnswer[] =>
  status === 'new' ? ['contacted', 'offer_accepted', 'offer_declined'] : ['offer_accepted', 'offer_declined']
