import { getUnseenComplaintMsgApi } from '@/api/complaints'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { useLoad } from '@/ui/data/useLoad'

/** The complaint messages that the user has not seen: counted anew whenever the menu opens. */
export function useComplaintCount(): number {
  const { data, reload, change } = useLoad(['unseenComplaints'], getUnseenComplaintMsgApi)
  useObservable(observables.getLoadUnseenMsgCountObservable, reload)
  useObservable(observables.getComplaintsUnseenMsgCountObservable, (seen) =>
    change(({ count = 0 }) => ({ count: Math.max(0, count - seen) })),
  )
  return Math.max(0, data?.count ?? 0)
}
