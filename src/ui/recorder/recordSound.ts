import { arriving } from '@/platform/arriving'
import { files } from '@/platform/files'
import { listen, saveSound } from '@/platform/recorder'
import { toRate } from './toRate'

const rate = 16_000
const kilobits = 96

export interface SoundRecording {
  /** Rejects when the microphone can't be had, or what encodes its sound. */
  started: Promise<unknown>
  /** Ends the recording and resolves with the path of its file. */
  stop(): Promise<string>
  /** Somebody needs the file. */
  keep(): void
  /** Ends the recording, and removes a file that nobody needs. */
  close(): Promise<void>
}

/** Records into an MP3 file. It is encoded while the sound comes in, so that nobody waits at the end. */
export function recordSound(screenName: string): SoundRecording {
  const parts: Uint8Array[] = []
  const encoder = arriving(() => import('@breezystack/lamejs'), true).then(
    ({ Mp3Encoder }) => new Mp3Encoder(1, rate, kilobits),
  )
  let encoded = Promise.resolve()
  const started = listen((samples, from) => {
    encoded = encoded.then(async () => {
      parts.push((await encoder).encodeBuffer(toRate(samples, from, rate)))
    })
    // `started` has told it already.
    encoded.catch(() => undefined)
  }, rate)

  async function finish() {
    const end = await started
    end()
    const time = Date.now()
    await encoded
    parts.push((await encoder).flush())
    return saveSound(`${screenName}_${time}.mp3`, parts)
  }
  let finished: Promise<string> | undefined
  const stop = () => (finished ??= finish())
  let isKept = false
  return {
    started: Promise.all([started, encoder]),
    stop,
    keep: () => void (isKept = true),
    async close() {
      const file = await stop()
      if (!isKept) await files.remove(file)
    },
  }
}
