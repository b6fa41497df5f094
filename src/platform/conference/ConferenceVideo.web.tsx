import { useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { ConferenceVideoProps } from './types'

/** The picture of a track; its sound plays by itself. */
export function ConferenceVideo({ track, fit = 'cover', mirror, style }: ConferenceVideoProps) {
  const video = useRef<HTMLVideoElement>(null)
  const stream = track.getOriginalStream()
  useEffect(() => {
    const element = video.current
    if (!element) return
    element.srcObject = stream ?? null
    return () => {
      element.srcObject = null
    }
  }, [stream])
  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      aria-hidden
      style={{
        width: '100%',
        height: '100%',
        ...(StyleSheet.flatten(style) as object),
        objectFit: fit,
        // People know themselves from mirrors.
        transform: mirror ? 'scaleX(-1)' : undefined,
      }}
    />
  )
}
