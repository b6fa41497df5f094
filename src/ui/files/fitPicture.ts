import { files } from '@/platform/files'
import { fitInside } from '@/platform/fitInside'
import { renamed } from '@/platform/mimeTypes'
import { resizeImage } from '@/platform/resizeImage'
import { imageSize } from '@/platform/resizeImage/imageSize'
import type { PickedFileRecord } from '@/records/common'

export interface Box {
  width: number
  height: number
}

/** The same in whole pixels, of which it has some. */
export function fitInto(picture: Box, box: Box): Box {
  const { width, height } = fitInside(picture, box)
  return { width: Math.max(1, Math.round(width)), height: Math.max(1, Math.round(height)) }
}

/** A picked picture, drawn anew to fill a box, without what the camera noted in it. It keeps its name. */
export async function fitPicture(file: PickedFileRecord, box: Box): Promise<PickedFileRecord> {
  const source = await files.address(file.fileCopyUri ?? file.uri)
  const { uri, type, size, blob } = await resizeImage(source, {
    ...fitInto(await imageSize(source), box),
    rotation: 0,
    format: /jpe?g/.test(file.type) ? 'jpeg' : 'png',
  })
  return { uri, name: renamed(file.name, type), type, size, ...(blob ? { blob } : {}) }
}
