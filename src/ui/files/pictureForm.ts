import { compressImage } from '@/core/common/compressImage'
import { showToast } from '@/core/common/toast'
import { formOf } from '@/platform/form'
import { pickPhoto } from '@/platform/pick'
import type { Crop } from '@/platform/pick/types'

/**
 * Lets the user choose and cut a photo, and puts it in a form under the name `part`. Nothing comes back when there is
 * nothing to send; `onPicked` runs once there is, before the photo is made small.
 */
export async function pictureForm(
  crop: Crop,
  part: string,
  onPicked?: () => void,
): Promise<FormData | undefined> {
  const photo = await pickPhoto(crop)
  if (!photo) return undefined
  onPicked?.()
  const small = await compressImage(photo, Math.max(800, crop.width)).catch(() => undefined)
  if (!small) {
    showToast('File not supported')
    return undefined
  }
  const fileName = photo.path.slice(photo.path.lastIndexOf('/') + 1)
  return formOf([{ name: part, file: { ...small, type: photo.mime }, fileName }])
}
