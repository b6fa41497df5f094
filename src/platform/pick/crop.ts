import { manipulateAsync, SaveFormat } from 'expo-image-manipulator'
import { fitInside } from '@/platform/fitInside'
import type { Crop, PhotoPart, PickedPhoto } from './types'

/** The largest part with the proportions of a crop that a photo holds, in its middle. */
export function middlePart(photo: Crop, crop: Crop): PhotoPart {
  const { width, height } = fitInside(crop, photo)
  return { originX: (photo.width - width) / 2, originY: (photo.height - height) / 2, width, height }
}

/** A part of a photo, in the wanted size. */
export async function cut(
  photo: PickedPhoto,
  part: PhotoPart,
  { width, height }: Crop,
): Promise<PickedPhoto> {
  const whole = {
    // A hair below 0, as computers reckon, would become a whole pixel, which Android refuses.
    originX: Math.max(0, Math.floor(part.originX)),
    originY: Math.max(0, Math.floor(part.originY)),
    width: Math.floor(part.width),
    height: Math.floor(part.height),
  }
  const { uri } = await manipulateAsync(photo.path, [{ crop: whole }, { resize: { width, height } }], {
    format: SaveFormat.JPEG,
    compress: 0.9,
  })
  return { ...photo, path: uri, width, height, mime: 'image/jpeg', isCut: true }
}
