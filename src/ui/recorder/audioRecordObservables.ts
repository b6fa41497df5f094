import { signal } from '@/core/hub'

/** Ends the recording that runs. */
export const audioRecordObservables = signal(
  'getStopAudioRecordingObservable',
  'triggerStopAudioRecordingObservable',
)
