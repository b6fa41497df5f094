/*
 * Leaves playback to useMediaElement, whose result is spread onto a video element. The style is
 * flattened for the DOM, and objectFit comes last so that none replaces it.
 */
import { StyleSheet } from 'react-native'
import { useMediaElement } from '@/platform/audio/useMediaElement'
import type { VideoProps } from './types'

/** Plays a video, the whole picture inside the view. */
export function Video({ pictureInPicture, style, ...player }: VideoProps) {
  return (
    <video
      playsInline
      disablePictureInPicture={!pictureInPicture}
      style={{ ...(StyleSheet.flatten(style) as object), objectFit: 'contain' }}
      {...useMediaElement<HTMLVideoElement>(player)}
    />
  )
}
