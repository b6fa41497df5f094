import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { useLiveClassHosts } from '@/liveclass/state/hooks'
import { useLiveClass } from '@/liveclass/state/running'

/** Hosts may draw, and whom a host lets. */
export function useCanDraw() {
  const isHost = useLiveClassHosts().some(({ userID }) => sameId(userID, auth.id))
  const isAllowed = useLiveClass(({ drawers, me }) => drawers.includes(me))
  return { isHost, canDraw: isHost || isAllowed }
}
