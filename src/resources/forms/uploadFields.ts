import { getMimeType } from '@/core/common/fileTypes'
import type { FormField } from '@/platform/form/types'
import type { PickedFileRecord } from '@/records/common'
import { stillOf } from '@/ui/files/fileFields'
import { measureMedia } from '@/ui/files/measureMedia'

export interface AboutFile {
  title: string
  description: string
  downloadAndShare: boolean
}

/** The form that uploads a file, in the order that the service expects. Waits until a film or a sound is measured. */
export async function uploadFields(picked: PickedFileRecord, about: AboutFile): Promise<FormField[]> {
  const file = await measureMedia(picked)
  const { type, duration } = file
  const still = stillOf(file)
  return [
    { name: 'file', file, type: getMimeType(type) },
    { name: 'title', text: about.title },
    { name: 'description', text: about.description },
    { name: 'downloadAndShare', text: String(about.downloadAndShare) },
    ...(still ? [{ name: 'thumbnail', file: still }] : []),
    ...(/video|audio/.test(type) ? [{ name: 'duration', text: String(duration ?? '') }] : []),
  ]
}
