/*
 * Turns the class-wide streams of audio levels and connection quality into the state of one
 * participant. Each tile hears the events of everybody and drops those with another id. The user's
 * own connection comes on a separate stream without an id, hence the check against
 * `broadcast.uID`.
 */
import { useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import type { Broadcast } from '@/liveclass/conference/Broadcast'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { useIsSilent } from '@/liveclass/state/hooks'
import { qualityColor, qualityColors } from './quality'

const speech = 0.15

/** Whether a participant can be heard, speaks now, and how good the connection is. */
export function useLiveSigns(broadcast: Broadcast, id: string) {
  const isSilent = useIsSilent(id)
  const [isLoud, setLoud] = useState(false)
  const [quality, setQuality] = useState<string>(qualityColors.good)
  useObservable(broadcastObservables.getRemoteAudioLevelObservable, ({ userID, audioLevel }) => {
    if (userID === id) setLoud(audioLevel > speech)
  })
  useObservable(broadcastObservables.getRemoteConnectionQualityObservable, ({ userId, stats }) => {
    // The updater form is needed because 30, 60 and undefined keep the colour that was there
    // before.
    if (userId === id) setQuality((now) => qualityColor(stats.connectionQuality, now))
  })
  useObservable(broadcastObservables.getLocalConnectionQualityObservable, ({ connectionQuality }) => {
    if (id === broadcast.uID) setQuality((now) => qualityColor(connectionQuality, now))
  })
  // A muted participant's last loud level may linger, so silence overrides it.
  return { isSilent, isSpeaking: isLoud && !isSilent, quality }
}
