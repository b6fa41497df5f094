import { useEffect } from 'react'
import { getUnseenComplaintMsgApi } from '@/api/complaints'
import { getUnseenNoticesCountApi } from '@/api/notices'
import { getUnseenNotificationsCountApi } from '@/api/notifications'
import { getUnseenMessagesCountApi } from '@/api/personalChat'
import { userOrganization } from '@/api/queries'
import { ClassroomRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import type { Subscription } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { personalChatObervables } from '@/core/hubs/personalChatObervables'
import { keyOf, loadAgain } from '@/core/kept/cache'
import { mayInInstitution } from '@/core/user/rights'
import { auth, user, useSession } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import { useLoad } from './useLoad'

interface Source {
  load(): Promise<{ count?: number }>
  /** The events that ask for the number anew. */
  news(ask: () => void): Subscription[]
  /** Whether there is never anything for this user. */
  none?(): boolean
}

const sources = {
  chats: {
    load: getUnseenMessagesCountApi,
    news: (ask) => [
      personalChatObervables.getPersonalUserChatSeenObservable().subscribe(ask),
      personalChatObervables.getPersonalUserChatObservable().subscribe(ask),
      personalChatObervables
        .getPersonalUserChatMessageObservable()
        .subscribe(({ message }) => sameId(message.author?.id, auth.id) || ask()),
    ],
  },
  complaints: {
    load: getUnseenComplaintMsgApi,
    news: (ask) => [
      // The menu has been opened.
      observables.getLoadUnseenMsgCountObservable().subscribe(ask),
      observables.getComplaintsUnseenMsgCountObservable().subscribe(ask),
    ],
  },
  notices: {
    load: getUnseenNoticesCountApi,
    news: (ask) => [observables.getAnnouncementObservable().subscribe(ask)],
    // Those who write the announcements have none to discover.
    none: () => mayInInstitution(user, 'run'),
  },
  notifications: {
    load: getUnseenNotificationsCountApi,
    news: (ask) => [observables.getNotificationWebsocketObservable().subscribe(ask)],
  },
} satisfies Record<string, Source>

type What = keyof typeof sources

/** Another role or organisation of the user has other news. */
const viewer = () => `${user.role} ${userOrganization()}`
const keyFor = (what: What) => keyOf('waiting', what, viewer())

/** For whoever has marked some as seen, or comes back to a page with badges. */
export const countAgain = (...all: What[]) => all.forEach((what) => loadAgain(keyFor(what)))

/** How many the user hasn't seen, counted by the service: `useWaiting('chats')`. */
export function useWaiting(what: What): number {
  const { load, news, none = () => false }: Source = sources[what]
  useSession(viewer)
  const isNone = useSession(none)
  const { data } = useLoad(keyFor(what), load, { when: !isNone })
  useEffect(() => {
    const heard = news(() => countAgain(what))
    return () => heard.forEach((subscription) => subscription.unsubscribe())
  }, [news, what])
  return isNone ? 0 : Math.max(0, data?.count ?? 0)
}

/** What waits in a tab of a classroom. The open tab shows it, and has no badge. */
export function badgeOf(
  { role, unseenMessages = 0, notAttendedAssessments = 0, notAttendedAssignments = 0 }: ClassroomRecord,
  tab: 'messages' | 'assessments' | 'assignments',
  isOpen: boolean,
): number {
  if (isOpen) return 0
  if (tab === 'messages') return unseenMessages
  if (role !== ClassroomRole.SUBSCRIBER) return 0
  return tab === 'assessments' ? notAttendedAssessments : notAttendedAssignments
}

/** Everything that waits in a classroom, for its card; unknown as long as one of the three is. */
export function notificationCount(classroom: ClassroomRecord): number | undefined {
  const { unseenMessages, notAttendedAssessments, notAttendedAssignments } = classroom
  const sum = Number(unseenMessages) + Number(notAttendedAssessments) + Number(notAttendedAssignments)
  return Number.isNaN(sum) ? undefined : sum
}
