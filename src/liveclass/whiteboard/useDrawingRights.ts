import { sameId } from '@/core/common/ids'
import type { Broadcast } from '@/liveclass/conference/Broadcast'
import type { ParticipantRecord } from '@/liveclass/conference/types'
import { useLiveClassHosts, useParticipants } from '@/liveclass/state/hooks'
import { useLiveClass } from '@/liveclass/state/running'

/** Whom the hosts let draw, for as long as the board is open. */
export function useDrawingRights(broadcast: Broadcast) {
  const drawers = useLiveClass((running) => running.drawers)
  const hosts = useLiveClassHosts()
  // Shared screens are listed too, and people who haven't said their names yet.
  const others = useParticipants().filter(
    ({ jitsiUserID, firstName, fakeParticipant }) =>
      jitsiUserID !== broadcast.uID && firstName && !fakeParticipant,
  )
  const isAllowed = ({ jitsiUserID }: ParticipantRecord) => drawers.includes(jitsiUserID)

  function set(people: readonly ParticipantRecord[], granted: boolean) {
    for (const one of people)
      if (isAllowed(one) !== granted) broadcast._grantWhitboardDrawPermission(granted, one.jitsiUserID)
  }
  return {
    students: others.filter(({ sorvaneUser }) => !hosts.some(({ userID }) => sameId(userID, sorvaneUser))),
    isAllowed,
    set,
    grantAll: others.every(isAllowed) ? undefined : () => set(others, true),
    revokeAll: others.some(isAllowed) ? () => set(others, false) : undefined,
  }
}
