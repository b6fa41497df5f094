/*
 * Builds a browser's form, for which each file is first loaded as a blob.
 */
import { files } from '@/platform/files/index.web'
import type { FormField } from './types'

export async function formOf(fields: readonly FormField[]): Promise<FormData> {
  const form = new FormData()
  for (const field of fields) {
    if ('text' in field) form.append(field.name, field.text)
    else {
      const { file, fileName = file.name, type = file.type } = field
      const blob = await files.blob(file)
      // A blob's type can't be changed, so a different one needs a new blob around it.
      form.append(field.name, type && type !== blob.type ? new Blob([blob], { type }) : blob, fileName)
    }
  }
  return form
}
