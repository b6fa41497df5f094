import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { user } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, type PagedOptions } from '@/ui/data/usePagedList'
import { isOthersClassroom, withLiveFirst } from './changes'

type Options = Omit<PagedOptions<ClassroomRecord>, 'offlineKey'> & {
  /** The signed-in user's own list: it grows with what the user joins, and is kept for starts without a network. */
  own: boolean
}

/** A list of classrooms that follows every change of them. */
export function useClassroomList({ own, ...options }: Options) {
  const list = usePagedList<ClassroomRecord>({
    ...options,
    // In somebody else's list the roles may not be the reader's.
    kind: own ? 'classroom' : undefined,
    offlineKey: own ? 'classroomList' : undefined,
  })
  useMerge(list, observables.getClassroomObservables, {
    // Somebody else's list doesn't lose what one leaves oneself.
    mine: ({ delete: gone }) => own || !gone,
    record: ({ channel }) => channel,
    unknown: (classroom) => (own && !isOthersClassroom(classroom, user) ? 'top' : 'ignore'),
  })
  useObservable(observables.getLiveClassroomObservable, (live) => {
    list.change((rows) => withLiveFirst(rows, live))
    if (!own && list.rows.some(({ id }) => sameId(id, live.channelID))) list.reload()
  })
  return list
}
