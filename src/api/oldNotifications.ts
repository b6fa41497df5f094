import { notificationService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { NotificationRecord } from '@/records/work'

export const loadNotificationsApi = (index: number, size: number) =>
  http.page<NotificationRecord>(notificationService`/v1/users/${auth.id}/notification/${index}/${size}`)

export const deleteNotificationApi = (notificationId: Id) =>
  http.delete(notificationService`/v1/users/${auth.id}/notification/${notificationId}`)
