import { useSyncExternalStore } from 'react'
import { useHeld, type Observable } from '@/core/hubs/hub'
import type { Broadcast } from '@/liveclass/conference/Broadcast'
import { MediaType } from '@/liveclass/conference/enums'
import { broadcastObservables, largeVideoObservables } from './broadcastObservables'

const listenTo = (source: Observable<unknown>) => (changed: () => void) => {
  const subscription = source.subscribe(changed)
  return () => subscription.unsubscribe()
}
const onParticipants = listenTo(broadcastObservables.getParticipantObservable())
const onTracks = listenTo(broadcastObservables.getRemoteTrackChangeObservable())

/** Everybody in the class, the user first; who hasn't announced a name yet has none. */
export const useParticipants = (broadcast: Broadcast) =>
  useSyncExternalStore(onParticipants, () => broadcast.participants)

/** The conference id of whoever presents. */
export const usePresenter = (broadcast: Broadcast) =>
  useSyncExternalStore(onParticipants, () => broadcast.presenter)

/** The class's hosts, as entries with a platform user id. */
export const useLiveClassHosts = (broadcast: Broadcast) =>
  useSyncExternalStore(onParticipants, () => broadcast.liveClassHosts)

/** The picture to show for a conference id, if there is one. */
export const useVideoTrack = (broadcast: Broadcast, id: string) =>
  useSyncExternalStore(onTracks, () =>
    broadcast.getTracks(id)?.findLast((track) => track.getType() === MediaType.VIDEO && !track.isMuted()),
  )

/** Whether nothing can be heard of a conference id. */
export const useIsSilent = (broadcast: Broadcast, id: string) =>
  useSyncExternalStore(
    onTracks,
    () => !broadcast.getTracks(id)?.some((track) => track.getType() === MediaType.AUDIO && !track.isMuted()),
  )

/** The conference id of whom the large video shows: a person, or a shared screen. */
export const useLargeVideoUser = () => useHeld(largeVideoObservables.getLargeVideoUserObservable)
