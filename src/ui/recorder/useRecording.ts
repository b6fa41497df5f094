/*
 * Ties a sound recording to a component's life: mounting starts it, the stop signal ends it and
 * yields the path, unmounting closes it.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { awakeNow } from '@/core/common/clock'
import { useObservable } from '@/core/hubs/hub'
import { audioRecordObservables } from './audioRecordObservables'
import { recordSound, type SoundRecording } from './recordSound'

/** Records from the first moment to the stop; `failed` when there will be no file. Without `keep`, none is left. */
export function useRecording(screenName: string, had: string | undefined, failed: () => void) {
  const recording = useRef<SoundRecording>(undefined)
  const [audioFile, setAudioFile] = useState(had)
  const [isRecordingEnded, setEnded] = useState(had !== undefined)
  const [seconds, setSeconds] = useState(0)
  const onFailed = useEffectEvent(failed)

  useEffect(() => {
    // An earlier recording is only shown, so no microphone is opened.
    if (had !== undefined) return
    const running = (recording.current = recordSound(screenName))
    running.started.catch(() => onFailed())
    // Closing also stops a recording that still runs, and deletes its file unless `keep` was
    // called.
    return () => void running.close().catch(() => undefined)
  }, [screenName, had])
  useEffect(() => {
    if (isRecordingEnded) return
    const start = awakeNow()
    // The 50 ms make up for a tick that comes slightly early: at 1,960 ms it shows 2, not 1.
    const timer = setInterval(() => setSeconds(Math.floor((awakeNow() - start + 50) / 1000)), 1000)
    return () => clearInterval(timer)
  }, [isRecordingEnded])
  useObservable(audioRecordObservables.getStopAudioRecordingObservable, () => {
    if (isRecordingEnded || !recording.current) return
    // Stops the clock at once, while the path arrives only after encoding and saving.
    setEnded(true)
    recording.current.stop().then(setAudioFile, failed)
  })
  return { audioFile, isRecordingEnded, seconds, keep: () => recording.current?.keep() }
}
