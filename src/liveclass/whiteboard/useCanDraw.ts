import { useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { auth, setWhiteboardWritePermissionState, whiteboardWritePermission } from '@/core/user/session'
import { useLiveClassHosts } from '@/liveclass/state/hooks'
import type { LiveClassView } from '@/liveclass/screen/views'

/** Hosts may draw, and whom a host lets. */
export function useCanDraw({ broadcast, classroom }: Pick<LiveClassView, 'broadcast' | 'classroom'>) {
  const isHost = useLiveClassHosts(broadcast).some(({ userID }) => sameId(userID, auth.id))
  const [isAllowed, allow] = useState(() => whiteboardWritePermission)
  useObservable(
    ClassroomPageObservables.getWhiteBoardWritePermissionObservable,
    ({ jitsiUserID, permissionGranted }) => {
      if (jitsiUserID !== broadcast.uID) return
      setWhiteboardWritePermissionState(permissionGranted === 'true')
      allow(permissionGranted === 'true')
    },
  )
  // With other hosts, each is asked anew.
  useObservable(observables.getLiveClassroomObservable, ({ channelID }) => {
    if (sameId(channelID, classroom.id)) allow(false)
  })
  return { isHost, canDraw: isHost || isAllowed }
}
