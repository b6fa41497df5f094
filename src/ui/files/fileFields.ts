import { getMimeType } from '@/core/common/fileTypes'
import type { FormField } from '@/platform/form/types'
import type { PickedFileRecord } from '@/records/common'
import { measureMedia } from './measureMedia'

/** The still picture of a measured video, as a file that goes with it. */
export const stillOf = ({ type, name, thumbnail }: PickedFileRecord): PickedFileRecord | undefined =>
  type.includes('video') && thumbnail
    ? { uri: thumbnail, name: `${name.split('.')[0]}_thumbnail`, type: 'image/jpeg' }
    : undefined

/**
 * The fields of the files of a form, each file's together. `own`: pictures, films and sounds keep the type that they
 * were picked with, and a film without a still says so.
 */
export async function fileFields(picked: readonly PickedFileRecord[], own = false): Promise<FormField[]> {
  const fields: FormField[] = []
  for (const [at, file] of picked.entries()) {
    const measured = await measureMedia(file)
    const { duration, type } = measured
    const still = stillOf(measured)
    const isMedia = /image|video|audio/.test(type)
    fields.push({ name: `files[${at}].file`, file, type: own && isMedia ? type : getMimeType(type) })
    if (/video|audio/.test(type))
      fields.push({ name: `files[${at}].duration`, text: String(Math.floor(Number(duration ?? 0))) })
    if (still) fields.push({ name: `files[${at}].thumbnail`, file: still })
    else if (own && type.includes('video')) fields.push({ name: `files[${at}].thumbnail`, text: '' })
  }
  return fields
}
