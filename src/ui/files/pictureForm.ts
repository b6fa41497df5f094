import { compressImage } from '@/core/common/compressImage'
import { showFailure } from '@/core/common/toast'
import { formOf } from '@/platform/form'
import { renamed } from '@/platform/mimeTypes'
import { pickPhoto } from '@/platform/pick'
import type { Crop, PickedPhoto } from '@/platform/pick/types'
import { askPage } from '@/ui/navigation/answers'
import { navigationRef, push } from '@/ui/navigation/moves'

/** The part of a photo that the user wants; undefined when they go back. */
async function cutPhoto(photo: PickedPhoto, crop: Crop): Promise<PickedPhoto | undefined> {
  if (photo.isCut) return photo
  return askPage<PickedPhoto>((ask) => push(navigationRef, 'CropPhoto', { photo, crop, ask }))
}

/**
 * Lets the user choose and cut a photo, and puts it in a form under the name `part`. Nothing comes back when there is
 * nothing to send; `onPicked` runs once there is a photo, before it is cut.
 */
export async function pictureForm(
  crop: Crop,
  part: string,
  onPicked?: () => void,
): Promise<FormData | undefined> {
  const photo = await pickPhoto(crop)
  if (!photo) return undefined
  onPicked?.()
  const isReadable = photo.width > 0
  const chosen = isReadable && (await cutPhoto(photo, crop))
  if (isReadable && !chosen) return undefined
  const small = chosen && (await compressImage(chosen, Math.max(800, crop.width)).catch(() => undefined))
  if (!small) {
    showFailure('File not supported')
    return undefined
  }
  return formOf([{ name: part, file: small, fileName: renamed(photo.name, small.type) }])
}
