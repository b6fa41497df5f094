import { resizeImage } from '@/platform/resizeImage'
import type { ResizedImage } from '@/platform/resizeImage/types'

export interface PickedImage {
  path: string
  width: number
  height: number
  mime?: string
}

/** A copy of a picked image that is no wider than needed; callers give it a `name` and `type` before sending it. */
export function compressImage(image: PickedImage, maxWidth = 800, rotation = 0): Promise<ResizedImage> {
  const width = Math.min(image.width, maxWidth)
  return resizeImage(image.path, {
    width,
    height: Math.max(1, Math.round((image.height * width) / image.width)),
    rotation,
    format: /jpe?g/.test(image.mime ?? '') ? 'jpeg' : 'png',
  })
}
