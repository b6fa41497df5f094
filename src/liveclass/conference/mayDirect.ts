import { sameId } from '@/core/common/ids'
import type { LiveClass } from '@/liveclass/state/liveClass'
import { entryOf } from '@/liveclass/state/people'

/**
 * Microphones, the stage and the whiteboard obey hosts only. Undefined while nobody knows who the sender is: some
 * orders overtake their sender's name.
 */
export function mayDirect({ classroom, everybody, me }: LiveClass, sender: string): boolean | undefined {
  const { liveClassHosts = [], broadcastingAdminID, jitsiBroadcasterID } = classroom
  if (sender === me || sender === jitsiBroadcasterID) return true
  const entry = entryOf(everybody, sender)
  if (!entry?.firstName) return undefined
  return [broadcastingAdminID, ...liveClassHosts.map(({ userID }) => userID)].some((id) =>
    sameId(id, entry.sorvaneUser),
  )
}
