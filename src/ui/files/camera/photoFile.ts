import { files } from '@/platform/files'
import { turnsPhotos } from '@/platform/camera'
import type { Photo } from '@/platform/camera/types'
import { resizeImage } from '@/platform/resizeImage'

/**
 * Writes a photo anew, upright and without what the camera noted in it. `turn`: by how much the screen's own picture is
 * off, clockwise. `size` is that of the photo as taken.
 */
export async function photoFile({ path, width, height }: Photo, turn: number) {
  const size = await files.size(path)
  const resized = await resizeImage(path, {
    width,
    height,
    rotation: turnsPhotos ? 0 : -turn,
    format: /\.jpe?g$/i.test(path) ? 'jpeg' : 'png',
  })
  return { path: resized.uri, size }
}
