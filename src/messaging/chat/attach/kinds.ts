import type { PickedFileRecord } from '@/records/common'
import { documents } from '@/ui/files/pickable'
import { refusalOf, refusalText } from '@/ui/files/pickRules'
import type { IconName } from '@/ui/Icon'

export const AttachmentType = {
  VIDEO: 'video',
  AUDIO: 'audio',
  DOCUMENT: 'document',
  PHOTOS: 'photos',
} as const
export type AttachmentKind = (typeof AttachmentType)[keyof typeof AttachmentType]

export const choices: readonly {
  kind: AttachmentKind
  label: string
  icon: IconName
  types: readonly string[]
}[] = [
  { kind: AttachmentType.PHOTOS, label: 'Photos', icon: 'image', types: ['image/*'] },
  { kind: AttachmentType.VIDEO, label: 'Video', icon: 'videocam', types: ['video/*'] },
  { kind: AttachmentType.AUDIO, label: 'Audio', icon: 'headset', types: ['audio/*'] },
  {
    kind: AttachmentType.DOCUMENT,
    label: 'Document',
    icon: 'document',
    types: documents,
  },
]

/** 349 MB; the text says 350. */
const largestVideo = 365_953_024

/** A file is judged, measured and sent as what it was picked for: some devices call a sound "application/ogg". */
export const typeAs = (kind: AttachmentKind, type: string): string =>
  kind === 'video' || kind === 'audio' ? `${kind}/${type.slice(type.lastIndexOf('/') + 1)}` : type

/** What is said of a picked file that can't be sent; nothing when it can. */
export function refusal(
  kind: AttachmentKind,
  { name, type, size }: Pick<PickedFileRecord, 'name' | 'type' | 'size'>,
): string | undefined {
  if (!size) return `Invalid file ${name}`
  if (kind !== 'video' && kind !== 'audio') return undefined
  const why = refusalOf({ type: typeAs(kind, type), size }, { checks: [kind] })
  if (why) return refusalText(why, name)
  return kind === 'video' && size > largestVideo ? refusalText('large', name) : undefined
}
