import { isWeb } from '@/platform/os'
import type { PickedFileRecord } from '@/records/common'

/** A recording as a chat sends it. */
export interface RecordedMessageRecord {
  /** The path of its file. */
  audioFile: string
  /** In seconds, with their fraction. */
  duration: number
  uri: string
}
/** A recording among picked files. Here `size` is its length as well. */
export type RecordedFileRecord = Omit<PickedFileRecord, 'size'> & { size: string; normalAudio: true }
export type RecordedAudioRecord = RecordedMessageRecord | RecordedFileRecord

export function recordedAudio(screenName: string, path: string, duration: number): RecordedAudioRecord {
  // A browser has no files of its own: there the path says it all.
  const uri = isWeb ? path : `file://${path}`
  if (screenName === 'messages') return { audioFile: path, duration, uri }
  return {
    fileCopyUri: uri,
    name: path.slice(path.lastIndexOf('/') + 1).replace(`${screenName}_`, ''),
    duration: String(Math.floor(duration)),
    size: String(duration),
    type: 'audio/mpeg',
    normalAudio: true,
    uri,
  }
}
