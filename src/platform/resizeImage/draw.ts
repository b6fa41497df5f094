import { manipulateAsync, SaveFormat } from 'expo-image-manipulator'
import type { Resizing } from './types'

/** Draws an image anew in another size, without what the camera noted in it. */
export const draw = (uri: string, { width, height, rotation, format }: Resizing) =>
  manipulateAsync(uri, [{ resize: { width, height } }, ...(rotation ? [{ rotate: rotation }] : [])], {
    format: format === 'jpeg' ? SaveFormat.JPEG : SaveFormat.PNG,
    compress: 1,
  })
