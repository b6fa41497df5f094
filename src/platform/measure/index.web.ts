import type { Measured } from './types'

const happens = (media: HTMLMediaElement, name: string) =>
  new Promise<void>((resolve, reject) => {
    media.addEventListener(name, () => resolve(), { once: true })
    media.addEventListener('error', () => reject(new Error('Not playable')), { once: true })
  })

async function draw(video: HTMLVideoElement): Promise<string | undefined> {
  // Many videos begin in black.
  video.currentTime = Math.min(1, video.duration / 2)
  await happens(video, 'seeked')
  const canvas = document.createElement('canvas')
  canvas.width = video.videoWidth
  canvas.height = video.videoHeight
  canvas.getContext('2d')?.drawImage(video, 0, 0)
  const blob = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', 0.8))
  return blob ? URL.createObjectURL(blob) : undefined
}

/** Loads a video or an audio file of the device without playing it. */
export async function measure(uri: string, isVideo: boolean): Promise<Measured> {
  const media = document.createElement(isVideo ? 'video' : 'audio')
  media.muted = true
  media.preload = isVideo ? 'auto' : 'metadata'
  const loaded = happens(media, isVideo ? 'loadeddata' : 'loadedmetadata')
  media.src = uri
  try {
    await loaded
    if (media.duration === Infinity) {
      // Recordings of a browser tell their length only at their end.
      media.currentTime = Number.MAX_SAFE_INTEGER
      await happens(media, 'durationchange')
    }
    const { duration } = media
    const still = media instanceof HTMLVideoElement ? await draw(media).catch(() => undefined) : undefined
    return { duration, still }
  } finally {
    media.removeAttribute('src')
    media.load()
  }
}
