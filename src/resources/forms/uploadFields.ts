import { getMimeType } from '@/core/common/fileTypes'
import type { FormField } from '@/platform/form/types'
import type { PickedFileRecord } from '@/records/common'
import { measureMedia } from '@/ui/files/measureMedia'

export interface AboutFile {
  title: string
  description: string
  downloadAndShare: boolean
}

/** The form that uploads a file, in the order that the service expects. Waits until a film or a sound is measured. */
export async function uploadFields(picked: PickedFileRecord, about: AboutFile): Promise<FormField[]> {
  const file = await measureMedia(picked)
  const { name, type, thumbnail, duration } = file
  const isVideo = type.includes('video')
  const still = thumbnail && { uri: thumbnail, name: `${name.split('.')[0]}_thumbnail`, type: 'image/jpeg' }
  return [
    { name: 'file', file, type: getMimeType(type) },
    { name: 'title', text: about.title },
    { name: 'description', text: about.description },
    { name: 'downloadAndShare', text: String(about.downloadAndShare) },
    ...(isVideo && still ? [{ name: 'thumbnail', file: still }] : []),
    ...(isVideo || type.includes('audio') ? [{ name: 'duration', text: String(duration ?? '') }] : []),
  ]
}
