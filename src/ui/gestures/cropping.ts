import { middlePart } from '@/platform/pick/crop'
import type { Crop, PhotoPart } from '@/platform/pick/types'

export const largestZoom = 5

/** What the frame shows: how much it is zoomed, and which point of the photo lies in its middle. */
export interface Framing {
  zoom: number
  x: number
  y: number
}

export const viewOf = (photo: Crop): Framing => ({ zoom: 1, x: photo.width / 2, y: photo.height / 2 })

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** The part of the photo in the frame, which is always full. */
export function partIn(photo: Crop, crop: Crop, { zoom, x, y }: Framing): PhotoPart {
  const whole = middlePart(photo, crop)
  const by = within(zoom, 1, largestZoom)
  const width = whole.width / by
  const height = whole.height / by
  return {
    width,
    height,
    originX: within(x - width / 2, 0, photo.width - width),
    originY: within(y - height / 2, 0, photo.height - height),
  }
}

/** The view after the finger has moved the photo, or the zoom has changed; what lies outside can't come in. */
export function moved(photo: Crop, crop: Crop, view: Framing): Framing {
  const { originX, originY, width, height } = partIn(photo, crop, view)
  return { zoom: within(view.zoom, 1, largestZoom), x: originX + width / 2, y: originY + height / 2 }
}
