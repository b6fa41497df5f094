import { mayInInstitution } from '@/core/user/rights'
import { query, settingsService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { user } from '@/core/user/session'
import type { Id, MessageReply } from '@/records/common'
import type { AnnouncementRecord } from '@/records/notice'
import { enterpriseId, userOrganization } from './queries'

/** Owners and administrators read every notice, others those that are meant for them. */
export const getAnnouncementsApi = (index: number, size: number) =>
  http.page<AnnouncementRecord>(
    mayInInstitution(user, 'run')
      ? settingsService`/v1/enterprise/${enterpriseId()}/notice/admin/${index}/${size}${query({ organizationID: userOrganization() })}`
      : settingsService`/v1/enterprise/${enterpriseId()}/notice/${index}/${size}`,
  )

export const getUnseenNoticesCountApi = () =>
  http.get<{ count: number }>(
    settingsService`/v1/enterprise/${enterpriseId()}/notice/unseen${query({ organizationID: userOrganization() })}`,
  )

export const markAllNoticesSeenApi = () =>
  http.get(settingsService`/v1/enterprise/${enterpriseId()}/notice/seen`)

export const deleteAnnouncementApi = (noticeId: Id) =>
  http.delete<MessageReply>(settingsService`/v1/notice/${noticeId}`)

export const newNoticeAddress = () =>
  settingsService`/v1/enterprise/${enterpriseId()}/notice${query({ organizationID: userOrganization() })}`
