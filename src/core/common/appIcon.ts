import type { ImageRequireSource } from 'react-native'

const defaultIcon = require('@/images/img/icon.png') as ImageRequireSource
const editions: Record<string, ImageRequireSource> = { Veltrane: require('@/images/img/icon-veltrane.png') }

/** The app's icon in the edition of that name. */
export const getAppIcon = (displayName: string): ImageRequireSource =>
  Object.hasOwn(editions, displayName) ? editions[displayName]! : defaultIcon
