import { getMimeType } from '@/core/fileTypes'
import type { FormField } from '@/platform/form/types'
import type { PickedFileRecord } from '@/records/common'
import { measureMedia } from './measureMedia'

/** The fields of the files of a form, each file's together. */
export async function fileFields(picked: readonly PickedFileRecord[]): Promise<FormField[]> {
  const fields: FormField[] = []
  for (const [at, file] of picked.entries()) {
    const { duration, thumbnail, name, type } = await measureMedia(file)
    fields.push({ name: `files[${at}].file`, file, type: getMimeType(type) })
    if (/video|audio/.test(type))
      fields.push({ name: `files[${at}].duration`, text: String(Math.floor(Number(duration ?? 0))) })
    if (type.includes('video') && thumbnail) {
      const still = { uri: thumbnail, name: `${name.split('.')[0]}_thumbnail`, type: 'image/jpeg' }
      fields.push({ name: `files[${at}].thumbnail`, file: still })
    }
  }
  return fields
}
