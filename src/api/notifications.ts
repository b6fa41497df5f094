import { classroomService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { NotificationRecord } from '@/records/work'
import { enterpriseId } from './queries'

export const loadNotificationApi = (index: number, size: number) =>
  http.page<NotificationRecord>(
    classroomService`/v1/enterprise/${enterpriseId()}/notification/${index}/${size}`,
  )

export const getUnseenNotificationsCountApi = () =>
  http.get<{ count: number }>(classroomService`/v1/enterprise/${enterpriseId()}/notification/unseen`)

export const markAllNotificationSeenApi = () =>
  http.get(classroomService`/v1/enterprise/${enterpriseId()}/notification/seen`)

export const acceptNotificationApi = (id: Id) =>
  http.get(classroomService`/v1/enterprise/notification/${id}/leave/approve`)

export const rejectNotificationApi = (id: Id) =>
  http.get(classroomService`/v1/enterprise/notification/${id}/leave/reject`)

export const deleteNotificationApi = (id: Id) =>
  http.delete(classroomService`/v1/enterprise/notification/${id}`)
