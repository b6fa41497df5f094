import { signal } from '@/core/hubs/hub'

/** Ends the recording that runs. */
export const audioRecordObservables = signal(
  'getStopAudioRecordingObservable',
  'triggerStopAudioRecordingObservable',
)
