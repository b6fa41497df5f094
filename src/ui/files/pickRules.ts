import type { PickedFileRecord } from '@/records/common'

type Check = 'small' | 'large' | 'video' | 'audio'
/** "damaged": a picture that can't be read. */
export type Refusal = Check | 'damaged'

export interface FileRules {
  /** What is tested, in this order; the first that fails decides. */
  checks?: readonly Check[]
  /** In bytes. */
  atLeast?: number
  /** In bytes; `largestFile` unless told otherwise. */
  atMost?: number
  /** Sounds of the kind m4a aren't taken. */
  withoutM4a?: boolean
}

/** 350 MB. */
export const largestFile = 367_001_600

const audioKinds = ['mpeg', 'mp3', 'wav', 'x-wav', 'ogg']

/** Why a picked file can't be taken; none when it can. */
export function refusalOf(
  { type, size }: Pick<PickedFileRecord, 'type' | 'size'>,
  {
    checks = ['small', 'large', 'video', 'audio'],
    atLeast = 500,
    atMost = largestFile,
    withoutM4a,
  }: FileRules = {},
): Refusal | undefined {
  const kind = type.slice(type.lastIndexOf('/') + 1)
  const fails: Record<Check, boolean> = {
    small: (size ?? 0) < atLeast,
    large: (size ?? 0) > atMost,
    video: type.includes('video') && kind !== 'mp4' && kind !== 'm4v',
    audio: type.includes('audio') && !audioKinds.includes(kind) && (withoutM4a || !kind.includes('m4a')),
  }
  return checks.find((check) => fails[check])
}

/** The text of a toast that names the file, or of a dialog about the only one. */
export function refusalText(why: Refusal, name = '', atMost = largestFile): string {
  const start = name ? `Invalid file ${name}` : 'Invalid file'
  switch (why) {
    case 'small':
      return `${start}, ${name ? "You can't upload this file" : 'Choose another file'}`
    case 'damaged':
      return `${start}, Choose another file`
    case 'large':
      return `${start}. You can't upload files larger than ${atMost / 1024 ** 2}mb.`
    case 'video':
      return `${start}. Only mp4/m4v video files are supported.`
    case 'audio':
      return `${start}. The selected audio file is not supported.`
  }
}
