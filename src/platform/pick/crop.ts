import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import type { Crop, PickedPhoto } from './types'

/** The middle of a photo, in the wanted size. */
export async function cropMiddle(photo: PickedPhoto, { width, height }: Crop): Promise<PickedPhoto> {
  const scale = Math.min(photo.width / width, photo.height / height)
  const part = { width: Math.floor(width * scale), height: Math.floor(height * scale) }
  const image = await ImageManipulator.manipulate(photo.path)
    .crop({
      ...part,
      originX: Math.floor((photo.width - part.width) / 2),
      originY: Math.floor((photo.height - part.height) / 2),
    })
    .resize({ width, height })
    .renderAsync()
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })
  return { path: uri, width, height, mime: 'image/jpeg' }
}
