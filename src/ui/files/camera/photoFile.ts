import { files } from '@/platform/files'
import { turnsPhotos } from '@/platform/camera'
import type { Photo } from '@/platform/camera/types'
import { resizeImage } from '@/platform/resizeImage'
import { uprightTurn, type PhotoOrientation } from './photoOrientation'

/** Writes a photo anew, upright and without what the camera noted in it. `size` is that of the photo as taken. */
export async function photoFile({ path, width, height }: Photo, held: PhotoOrientation) {
  const size = await files.size(path)
  const resized = await resizeImage(path, {
    width,
    height,
    rotation: turnsPhotos ? 0 : -uprightTurn[held],
    format: /\.jpe?g$/i.test(path) ? 'jpeg' : 'png',
  })
  return { path: resized.path, size }
}
