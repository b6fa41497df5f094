import { ClassroomRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { serverTime } from '@/core/common/times'
import type { ClassroomRecord, LiveClassRecord } from '@/records/classroom'
import type { Id } from '@/records/common'

export type Meaning = 'running' | 'host away' | 'host here' | 'host back' | 'ended'

interface Place {
  isInside: boolean
  /** Also in the conference, where the others see the user. */
  isJoined: boolean
  /** The class is waiting for its host. */
  isWaiting: boolean
  me: Id | undefined
}

/** What a record of the service says to somebody who is in the class. */
export function whatRecordMeans(
  record: LiveClassRecord,
  { broadcastingAdminID }: Pick<ClassroomRecord, 'broadcastingAdminID'>,
  { isInside, isJoined, isWaiting, me }: Place,
): Meaning {
  const { delete: isOver, waitForHost, broadcastingAdminID: host } = record
  if (isOver) {
    if (!waitForHost || !isInside) return 'ended'
    // The last host has left, and the service names whoever began the class.
    if (sameId(host, me)) return isJoined ? 'host here' : 'ended'
    return 'host away'
  }
  if (!isWaiting || !broadcastingAdminID) return 'running'
  // Another host's class is another class.
  return sameId(broadcastingAdminID, host) ? 'host back' : 'ended'
}

interface ClassroomEvent {
  channel: Pick<ClassroomRecord, 'archive' | 'role'>
  delete?: boolean
}

/** Whether the user has just lost the classroom. Who teaches while it is being archived goes on to the end. */
export function isTaken({ channel: { archive, role }, delete: isGone }: ClassroomEvent, now = new Date()) {
  if (isGone) return !archive
  const end = serverTime(archive)
  return role === ClassroomRole.SUBSCRIBER && !!end && end <= now
}
