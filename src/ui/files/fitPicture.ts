import { files } from '@/platform/files'
import { resizeImage } from '@/platform/resizeImage'
import { imageSize } from '@/platform/resizeImage/imageSize'
import type { PickedFileRecord } from '@/records/common'

export interface Box {
  width: number
  height: number
}

/** The largest size with the proportions of a picture that a box can hold. */
export function fitInto(picture: Box, box: Box): Box {
  const scale = Math.min(box.width / picture.width, box.height / picture.height)
  return {
    width: Math.max(1, Math.round(picture.width * scale)),
    height: Math.max(1, Math.round(picture.height * scale)),
  }
}

/** A picked picture, drawn anew to fill a box, without what the camera noted in it. */
export async function fitPicture(file: PickedFileRecord, box: Box): Promise<PickedFileRecord> {
  const source = await files.address(file.fileCopyUri ?? file.uri)
  const { uri, name, size, blob } = await resizeImage(source, {
    ...fitInto(await imageSize(source), box),
    rotation: 0,
    format: /jpe?g/.test(file.type) ? 'jpeg' : 'png',
  })
  return { uri, name, type: file.type, size, ...(blob ? { blob } : {}) }
}
