import { files } from '@/platform/files'
import { draw } from './draw'
import type { ResizedImage, Resizing } from './types'

export async function resizeImage(address: string, to: Resizing): Promise<ResizedImage> {
  const { uri, width, height } = await draw(address, to)
  return {
    uri,
    name: uri.slice(uri.lastIndexOf('/') + 1),
    type: `image/${to.format}`,
    size: await files.size(uri),
    width,
    height,
  }
}
