/*
 * Works out whether a participant is host or presenter, and builds the sheet with which a host
 * acts on that participant. Host changes go through the API, and a good reply is published as the
 * new live class; presenter and microphone commands go straight to the broadcast. The hook runs
 * for each tile, yet the sheet is mounted just while it is open. Its caller has to draw `sheet`
 * and bind `open` to a touch.
 */
import { useState } from 'react'
import { addUserAsHostInLiveClassApi, removeHostFromLiveClassApi } from '@/api/liveClass'
import { somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import type { Broadcast } from '@/liveclass/conference/Broadcast'
import type { ParticipantRecord } from '@/liveclass/conference/types'
import { useLiveClassHosts, usePresenter } from '@/liveclass/state/hooks'
import { getLiveClass } from '@/liveclass/state/running'
import type { ClassroomRecord, LiveClassRecord } from '@/records/classroom'
import { ActionSheet, type ActionButtonRecord } from '@/ui/ActionSheet'
import { useAction } from '@/ui/data/useAction'
import type { IconName } from '@/ui/Icon'
import { fullName } from '@/ui/people/PersonRow'

interface Who {
  broadcast: Broadcast
  classroom: ClassroomRecord
  user: ParticipantRecord
  isSilent: boolean
  isLarge: boolean
}

/** What a host can do with a participant: `open` is missing for everybody else. */
export function useHostActions({ broadcast, classroom, user, isSilent, isLarge }: Who) {
  const [isOpen, setOpen] = useState(false)
  const hosts = useLiveClassHosts()
  // The presenter is known by conference id, hosts by account id; the two must not be mixed.
  const isPresenter = usePresenter() === user.jitsiUserID
  const isAmongHosts = (id: ParticipantRecord['sorvaneUser'] | undefined) =>
    hosts.some(({ userID }) => sameId(userID, id))
  const isHost = isAmongHosts(user.sorvaneUser)

  const body = { broadcastID: classroom.broadcastID ?? '', token: user.token, userID: user.sorvaneUser }
  const answers = {
    // A reply without a broadcastID is not taken as success, even if the request itself went
    // through.
    good: (reply: LiveClassRecord) => !!reply?.broadcastID,
    saved(reply: LiveClassRecord) {
      // Read when the reply arrives, not when the button was pressed, since the class may have
      // ended or changed in between.
      const { status, classroom: now } = getLiveClass()
      // A late reply would tell everybody here that an ended class is live.
      if (status !== 'disconnected' && sameId(now.broadcastID, reply.broadcastID))
        observables.triggerLiveClassroomObservable(reply)
    },
  }
  const add = useAction(() => addUserAsHostInLiveClassApi(classroom.id, body), {
    ...answers,
    // A second host may have been quicker; that refusal gets its own words instead of the general
    // failure.
    failed: ({ message }) =>
      message?.includes('host already') ? `${fullName(user)} is already host` : somethingWrong,
  })
  const remove = useAction(() => removeHostFromLiveClassApi(classroom.id, body), {
    ...answers,
    failed: ({ status, message }) =>
      isLarge && !status && !message ? `${somethingWrong}...` : somethingWrong,
  })

  const close = () => setOpen(false)
  const button = (title: string, icon: IconName | undefined, run: () => void): ActionButtonRecord => ({
    title,
    icon: icon && { type: 'Ionicons', name: icon },
    // The sheet closes 100 ms later while the command starts at once. Since the timer is set
    // first, the sheet also closes if `run` throws.
    onPress: () => {
      setTimeout(close, 100)
      run()
    },
  })
  // Conditions that fail leave false, which the filter at the end removes. One of the two
  // microphone buttons is there in either case, so the sheet is never empty. Hosts get no button
  // to remove themselves.
  const actions = [
    !isPresenter &&
      broadcast.isTwoWayMode && {
        ...button('Make presenter', undefined, () => broadcast.sendPresenter(user.jitsiUserID)),
        useSvgIcon: true,
      },
    !isHost && button('Make Host', 'person-add', add.start),
    isHost && !sameId(user.sorvaneUser, auth.id) && button('Remove Host', 'person-remove', remove.start),
    isSilent
      ? button('Unmute mic', 'mic', () => broadcast.unmuteRemoteParticipantMic(user.jitsiUserID))
      : button('Mute mic', 'mic-off', () => broadcast.muteRemoteParticipantMic(user.jitsiUserID)),
  ].filter((action) => !!action)

  return {
    isHost,
    isPresenter,
    open: isAmongHosts(auth.id) ? () => setOpen(true) : undefined,
    // Only where it is open: a class may have hundreds of tiles.
    sheet: isOpen && (
      <ActionSheet visible header={fullName(user)} actionButtons={actions} onRequestClose={close} />
    ),
  }
}
