import { notificationService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { auth, inThisSession } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import type { Id, PagedListRecord } from '@/records/common'
import type { NotificationRecord } from '@/records/work'
import { silent } from './silent'

export const loadNotificationsApi = (index: number, size: number) =>
  http.get<PagedListRecord<NotificationRecord>>(
    notificationService`/v1/users/${auth.id}/notification/${index}/${size}`,
  )

export const deleteNotificationApi = (notificationId: Id) =>
  silent(
    http
      .delete(notificationService`/v1/users/${auth.id}/notification/${notificationId}`)
      .then(inThisSession(() => showToast('Notification deleted successfully'))),
  )
