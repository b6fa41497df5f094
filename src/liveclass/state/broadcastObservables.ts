/*
 * Makes the channels through which the state of the running conference reaches its listeners. Each
 * helper call names two functions, one to get an observable and one to trigger it, and the spreads
 * merge them into two plain objects. `tell` in running.ts triggers some of them after it has
 * replaced the state.
 */
import { held, pair, signal } from '@/core/hubs/hub'
import type { ConnectionStatsRecord } from '@/liveclass/conference/types'
import type { SoundDevice } from '@/platform/conference/types'

/** What happens in the running conference. */
export const broadcastObservables = {
  ...pair<boolean>()('getMicOffObservable', 'triggerMicOffObservable'),
  ...pair<boolean>()('getCameraOffObservable', 'triggerCameraOffObservale'),
  ...pair<boolean>()('getCameraToggledObservable', 'triggerCameraToggledObservable'),
  ...signal('getParticipantObservable', 'triggerParticipantObservable'),
  ...signal('getRemoteTrackChangeObservable', 'triggerRemoteTrackChangeObservable'),
  ...pair<{ userID: string; audioLevel: number }>()(
    'getRemoteAudioLevelObservable',
    'triggerRemoteAudioLevelObservable',
  ),
  ...pair<ConnectionStatsRecord>()(
    'getLocalConnectionQualityObservable',
    'triggerLocalConnectionQualityObservable',
  ),
  ...pair<{ userId: string; stats: ConnectionStatsRecord }>()(
    'getRemoteConnectionQualityObservable',
    'triggerRemoteConnectionQualityObservable',
  ),
  ...signal('getLiveClassroomStartErrorObserver', 'triggerLiveClassroomStartErrorObserver'),
  ...pair<SoundDevice[]>()('getMediaDevicesObservable', 'triggerMediaDevicesObservable'),
}

/**
 * `tell` triggers this with the new conference id when `large` has changed, so an event that
 * leaves it alone sends nothing.
 */
export const largeVideoObservables = {
  ...held('')('getLargeVideoUserObservable', 'triggerLargeVideoUserObsevable'),
}
