/*
 * Lists complaints, counts the unseen messages, and reads, marks and answers the messages of one
 * complaint. Lists and the count are limited to an institution and the user's organisation, while
 * requests about one complaint need only its id. Two functions return just an address, and their
 * callers do the sending.
 */
import { query, settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id, MessageReply } from '@/records/common'
import type { ComplaintMessageRecord, ComplaintRecord } from '@/records/complaint'
import { enterpriseId, userOrganization } from './queries'

/**
 * A function and not a constant, so that the organisation is read for every request instead of
 * once when the module loads.
 */
const ofOrganization = () => query({ organizationID: userOrganization() })

/** The user's own. */
export const getAllComplaintsSubscriberApi = (index: number, size: number) =>
  http.page<ComplaintRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/complaints/${index}/${size}${ofOrganization()}`,
  )

/**
 * The segment after admin selects the list, 0 here and 1 in getAllReslovedComplaintsApi. The first
 * 20 are thus at admin/0/0/20.
 */
export const getAllNewComplaintsApi = (index: number, size: number) =>
  http.page<ComplaintRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/complaints/admin/0/${index}/${size}${ofOrganization()}`,
  )

export const getAllReslovedComplaintsApi = (index: number, size: number) =>
  http.page<ComplaintRecord>(
    settingsService`/v1/enterprise/${enterpriseId()}/complaints/admin/1/${index}/${size}${ofOrganization()}`,
  )

/** How many messages about complaints the user has not seen. */
export const getUnseenComplaintMsgApi = () =>
  http.get<{ count?: number }>(
    settingsService`/v1/enterprise/${enterpriseId()}/complaints/unseen${ofOrganization()}`,
  )

/**
 * Sends no index or size, although the result is a page.
 */
export const getMessageApi = (complaintId: Id) =>
  http.page<ComplaintMessageRecord>(settingsService`/v1/complaints/${complaintId}/message`)

export const setComplaintsMsgAsSeenApi = (complaintId: Id) =>
  http.get<MessageReply>(settingsService`/v1/complaints/${complaintId}/message/seen`)

/**
 * The body is an empty object, so the complaint id in the path is all that the request tells.
 */
export const reslovedOkBtnApi = (complaintId: Id) =>
  http.put<ComplaintRecord>(settingsService`/v1/complaints/${complaintId}`, {})

/** To the institution, or to one of its organisations. */
export const newComplaintAddress = (organizationID?: Id) =>
  settingsService`/v1/enterprise/${enterpriseId()}/complaints${query({ organizationID })}`

/**
 * The same address that getMessageApi reads.
 */
export const complaintReplyAddress = (complaintId: Id) =>
  settingsService`/v1/complaints/${complaintId}/message`
