import { useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { ParticipantRecord } from '@/liveclass/conference/types'
import type { LiveClassView } from '@/liveclass/screen/views'
import { useLiveClassHosts, useParticipants } from '@/liveclass/state/hooks'

/** Whom the user lets draw, for as long as the board is open. */
export function useDrawingRights({ broadcast, classroom }: Pick<LiveClassView, 'broadcast' | 'classroom'>) {
  const [allowed, setAllowed] = useState<readonly string[]>([])
  // With other hosts nobody keeps a right.
  useObservable(observables.getLiveClassroomObservable, ({ channelID }) => {
    if (sameId(channelID, classroom.id)) setAllowed([])
  })
  const hosts = useLiveClassHosts(broadcast)
  // Shared screens are listed too, and people who haven't said their names yet.
  const others = useParticipants(broadcast).filter(
    ({ jitsiUserID, firstName, fakeParticipant }) =>
      jitsiUserID !== broadcast.uID && firstName && !fakeParticipant,
  )
  const isAllowed = ({ jitsiUserID }: ParticipantRecord) => allowed.includes(jitsiUserID)

  function set(people: readonly ParticipantRecord[], granted: boolean) {
    const ids = people.filter((one) => isAllowed(one) !== granted).map(({ jitsiUserID }) => jitsiUserID)
    for (const id of ids) broadcast._grantWhitboardDrawPermission(granted, id)
    setAllowed((old) => (granted ? [...old, ...ids] : old.filter((id) => !ids.includes(id))))
  }
  return {
    students: others.filter(({ sorvaneUser }) => !hosts.some(({ userID }) => sameId(userID, sorvaneUser))),
    isAllowed,
    set,
    grantAll: others.every(isAllowed) ? undefined : () => set(others, true),
    revokeAll: others.some(isAllowed) ? () => set(others, false) : undefined,
  }
}
