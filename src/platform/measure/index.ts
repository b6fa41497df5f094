import { createVideoPlayer } from 'expo-video'
import { getThumbnailAsync } from 'expo-video-thumbnails'
import type { Measured } from './types'

const durationOf = (uri: string): Promise<number> => {
  const player = createVideoPlayer(uri)
  player.muted = true
  return new Promise<number>((resolve, reject) => {
    player.addListener('sourceLoad', ({ duration }) => resolve(duration))
    player.addListener('statusChange', ({ status, error }) => {
      if (status === 'error') reject(new Error(error?.message))
    })
  }).finally(() => player.release())
}

/** Loads a video or an audio file of the device without playing it. */
export async function measure(uri: string, isVideo: boolean): Promise<Measured> {
  const [duration, still] = await Promise.all([
    durationOf(uri),
    isVideo
      ? getThumbnailAsync(uri).then(
          (made) => made.uri,
          () => undefined,
        )
      : undefined,
  ])
  return { duration, still }
}
