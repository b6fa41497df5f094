import { sameId } from '@/core/common/ids'
import type { ClassroomRecord, LiveClassRecord } from '@/records/classroom'
import type { Id } from '@/records/common'

export type Meaning = 'running' | 'host away' | 'host back' | 'ended'

interface Place {
  isInside: boolean
  /** The class is waiting for its host. */
  isWaiting: boolean
  me: Id | undefined
}

/** What a record of the service says to somebody who is in the class. */
export function whatRecordMeans(
  record: LiveClassRecord,
  { broadcastingAdminID }: Pick<ClassroomRecord, 'broadcastingAdminID'>,
  { isInside, isWaiting, me }: Place,
): Meaning {
  const { delete: isOver, waitForHost, broadcastingAdminID: host } = record
  if (isOver) return waitForHost && isInside && !sameId(host, me) ? 'host away' : 'ended'
  if (!isWaiting || !broadcastingAdminID) return 'running'
  // Another host's class is another class.
  return sameId(broadcastingAdminID, host) ? 'host back' : 'ended'
}
