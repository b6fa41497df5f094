import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { loadNotificationApi, markAllNotificationSeenApi } from '@/api/notifications'
import { silent } from '@/core/services/silent'
import { observables } from '@/core/hubs/observables'
import { inThisSession } from '@/core/user/session'
import type { NotificationRecord } from '@/records/work'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { countAgain } from '@/ui/data/waiting'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { NotificationItem } from './NotificationItem'

/** The badges count again once the server knows: it may answer them while this is on its way. */
const markAllSeen = () => silent(markAllNotificationSeenApi().then(() => countAgain('notifications')))

/** What the leaves of tutors mean for the user. */
export function Notifications() {
  const list = usePagedList<NotificationRecord>({
    key: ['notifications'],
    load: loadNotificationApi,
    size: 20,
  })
  useMerge(list, observables.getNotificationWebsocketObservable, {
    record: ({ notification }) => notification,
  })
  // What was new keeps its colour while the user looks at it. A sign-out leaves the page, too.
  useFocusEffect(useCallback(() => inThisSession(markAllSeen), []))
  return (
    <Screen title="Notifications">
      <PagedFlatList
        list={list}
        row={(notification) => <NotificationItem notification={notification} />}
        empty="No Notifications Found"
        gap={0}
      />
    </Screen>
  )
}
