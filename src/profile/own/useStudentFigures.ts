/*
 * Collects the numbers for the badges of a student's profile from two waiting counters and two
 * loads. Live classes are reloaded when an event changes what is listed; counters and dues are
 * asked for again on focus. A manual refresh covers all of them.
 */
import { getMyLiveClassesApi } from '@/api/liveClass'
import { getTotalDuesAmountApi } from '@/api/payments'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { countAgain, useWaiting } from '@/ui/data/waiting'

/** What the badges of a student's own profile say. */
export function useStudentFigures() {
  const unseenNotices = useWaiting('notices')
  const unseenNotifications = useWaiting('notifications')
  const live = useLoad(['liveClasses'], getMyLiveClassesApi)
  const dues = useLoad(['totalDues'], getTotalDuesAmountApi)
  useObservable(observables.getLiveClassroomObservable, ({ channelID, delete: ended = false }) => {
    // A reload is due when a listed class ends (true, true) or an unlisted one starts (false,
    // false). A listed class announced again (true, false) changes nothing.
    const isListed = !!live.data?.some(({ id }) => sameId(id, channelID))
    // A load under way may not know of it yet.
    if (!live.current || isListed === ended) live.reload()
  })
  const reload = () => {
    countAgain('notices', 'notifications')
    dues.reload()
  }
  useReloadOnFocus(reload, 500)
  const figures = { unseenNotices, unseenNotifications, isLive: !!live.data?.length, dues: dues.data }
  return {
    figures,
    // Live classes are skipped while their load is still running, so a pull does not start a
    // second one.
    refresh() {
      reload()
      if (!live.loading) live.reload()
    },
  }
}
