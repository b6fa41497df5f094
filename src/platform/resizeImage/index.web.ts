import { draw } from './draw'
import type { ResizedImage, Resizing } from './types'

export async function resizeImage(address: string, to: Resizing): Promise<ResizedImage> {
  const { uri, width, height } = await draw(address, to)
  const blob = await (await fetch(uri)).blob()
  const name = `${uri.slice(uri.lastIndexOf('/') + 1)}.${to.format === 'jpeg' ? 'jpg' : 'png'}`
  return { uri, name, type: `image/${to.format}`, size: blob.size, width, height, blob }
}
