/*
 * Builds a multipart form in which a file is given by its address, not its bytes. formOf wraps the
 * form's getParts before it adds fields, so names are rewritten only when the parts are read.
 */
import { fileAddress } from '@/platform/files/paths'
import type { FormField } from './types'

interface SentPart {
  headers: Record<string, string>
  name?: string
}
type NativeForm = FormData & { getParts(): SentPart[] }

/** React Native writes "My%20notes.pdf", and whoever gets the file would read that; browsers write the name. */
function withPlainNames(form: NativeForm): NativeForm {
  const parts = form.getParts.bind(form)
  form.getParts = () =>
    parts().map((part) => {
      const { name, headers } = part
      if (name === undefined) return part
      // Only line breaks and quotes are encoded, since they would break the header: `a"b.pdf`
      // becomes `a%22b.pdf`, while spaces stay.
      const quoted = `filename="${name.replace(/[\r\n"]/g, encodeURIComponent)}"`
      // As a function's result, a `$&` in a name is taken literally.
      const disposition = headers['content-disposition']!.replace(/filename=".*"$/, () => quoted)
      return { ...part, headers: { ...headers, 'content-disposition': disposition } }
    })
  return form
}

export async function formOf(fields: readonly FormField[]): Promise<FormData> {
  const form = withPlainNames(new FormData() as NativeForm)
  for (const field of fields) {
    if ('text' in field) form.append(field.name, field.text)
    else {
      const { file, fileName = file.name, type = file.type } = field
      const uri = fileAddress(file.fileCopyUri ?? file.uri)
      form.append(field.name, { uri, name: fileName, type: type || 'application/octet-stream' } as never)
    }
  }
  return form
}
