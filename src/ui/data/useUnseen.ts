import { mayInInstitution } from '@/core/user/rights'
import { getUnseenNotificationsCountApi } from '@/api/notifications'
import { getUnseenNoticesCountApi } from '@/api/notices'
import { userOrganization } from '@/api/queries'
import { keyOf, loadAgain } from '@/core/kept/cache'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { user, useSession } from '@/core/user/session'
import type { Id } from '@/records/common'
import { useLoad } from './useLoad'

/** The server counts the notices of the user's organisation. */
const noticesOf = (organization: Id | undefined) => keyOf('unseenNotices', organization)
const notifications = ['unseenNotifications']

/** For whoever has marked some as seen, or comes back to a page with badges. */
export const reloadUnseenNotices = () => loadAgain(noticesOf(userOrganization()))
export const reloadUnseenNotifications = () => loadAgain(notifications)

/** Those who write the announcements have none to discover. */
const writesNotices = () => mayInInstitution(user, 'run')

export function useUnseenNotices(): number {
  const none = useSession(writesNotices)
  const { data } = useLoad(noticesOf(useSession(userOrganization)), getUnseenNoticesCountApi, {
    when: !none,
    reconnected: true,
  })
  useObservable(observables.getAnnouncementObservable, reloadUnseenNotices)
  return none ? 0 : (data?.count ?? 0)
}

export function useUnseenNotifications(): number {
  const { data } = useLoad(notifications, getUnseenNotificationsCountApi, { reconnected: true })
  useObservable(observables.getNotificationWebsocketObservable, reloadUnseenNotifications)
  return data?.count ?? 0
}
