import { typeOfName } from '@/platform/mimeTypes'
import type { PickedFileRecord } from '@/records/common'
import type { Crop, DocumentChoice, PickedPhoto } from './types'

function choose(accept: string, multiple: boolean): Promise<File[]> {
  // A browser opens its picker only for a tap, and otherwise never answers.
  if (navigator.userActivation && !navigator.userActivation.isActive) return Promise.resolve([])
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept, multiple, hidden: true })
  // Some browsers forget an input that isn't part of the page.
  document.body.append(input)
  return new Promise((resolve) => {
    const done = () => {
      input.remove()
      resolve([...(input.files ?? [])])
    }
    input.addEventListener('change', done)
    input.addEventListener('cancel', done)
    input.click()
  })
}

export async function pickDocuments({ types = [], many = false }: DocumentChoice = {}): Promise<
  PickedFileRecord[]
> {
  return (await choose(types.join(), many)).map((file) => ({
    uri: URL.createObjectURL(file),
    name: file.name,
    type: file.type || typeOfName(file.name),
    size: file.size,
    blob: file,
  }))
}

export async function pickPhoto(_crop?: Crop): Promise<PickedPhoto | undefined> {
  const [file] = await choose('image/*', false)
  if (!file) return undefined
  const { width, height } = await createImageBitmap(file).catch(() => ({ width: 0, height: 0 }))
  return { path: URL.createObjectURL(file), name: file.name, width, height, mime: file.type }
}
