import { manipulateAsync, SaveFormat } from 'expo-image-manipulator'
import type { Crop, PickedPhoto } from './types'

/** The middle of a photo, in the wanted size. */
export async function cropMiddle(photo: PickedPhoto, { width, height }: Crop): Promise<PickedPhoto> {
  const scale = Math.min(photo.width / width, photo.height / height)
  const part = { width: Math.floor(width * scale), height: Math.floor(height * scale) }
  const originX = Math.floor((photo.width - part.width) / 2)
  const originY = Math.floor((photo.height - part.height) / 2)
  const { uri } = await manipulateAsync(
    photo.path,
    [{ crop: { ...part, originX, originY } }, { resize: { width, height } }],
    { format: SaveFormat.JPEG, compress: 0.9 },
  )
  return { path: uri, width, height, mime: 'image/jpeg' }
}
