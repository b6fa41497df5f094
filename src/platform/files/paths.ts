import blobUtil from 'react-native-blob-util'
import { heldFolder } from './held'

/** An update of the app can move its folders on iOS: what was held is looked for where they are now. */
const inPlace = (path: string) => {
  const at = path.indexOf(`/${heldFolder}/`)
  return at < 0 ? path : blobUtil.fs.dirs.DocumentDir + path.slice(at)
}

/** The path of a file that is named by its path or its address; other addresses stay. */
export function pathOf(file: string): string {
  if (!file.startsWith('file://')) return inPlace(file)
  const path = file.slice('file://'.length)
  try {
    return inPlace(decodeURIComponent(path))
  } catch {
    return inPlace(path)
  }
}

export const fileAddress = (file: string): string =>
  /^(\/|file:)/.test(file) ? `file://${pathOf(file).split('/').map(encodeURIComponent).join('/')}` : file
