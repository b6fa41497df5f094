import { readAsStringAsync } from 'expo-file-system/legacy'
import blobUtil from 'react-native-blob-util'
import { os } from '@/platform/os'
import { heldFolder } from './held'

const { fs } = blobUtil

/** An update of the app can move its folders on iOS: what was held is looked for where they are now. */
const inPlace = (path: string) => {
  const at = path.indexOf(`/${heldFolder}/`)
  return at < 0 ? path : fs.dirs.DocumentDir + path.slice(at)
}

function namedPath(file: string): string {
  if (!file.startsWith('file://')) return inPlace(file)
  const path = file.slice('file://'.length)
  try {
    return inPlace(decodeURIComponent(path))
  } catch {
    return inPlace(path)
  }
}

// What an earlier installation has left among Android's downloads exists, but nobody may read, replace or remove it.
// The app's own file of that name gets a number.
const numbers = new Map<string, number>()

/** The path of a file that is named by its path or its address; other addresses stay. */
export function pathOf(file: string): string {
  const path = namedPath(file)
  const number = numbers.get(path)
  return number ? path.replace(/(\.[^./]*)?$/, ` (${number})$1`) : path
}

const isReadable = (path: string) =>
  readAsStringAsync(addressOf(path), { encoding: 'base64', position: 0, length: 1 }).then(
    () => true,
    () => false,
  )

/** The path at which the app has a file or may write it. From then on `pathOf` knows it, too. */
export async function placeOf(file: string): Promise<string> {
  const name = namedPath(file)
  const number = numbers.get(name) ?? 1
  const path = pathOf(file)
  const isShared = os === 'android' && path.startsWith(fs.dirs.LegacyDownloadDir)
  if (!isShared || !(await fs.exists(path)) || (await isReadable(path))) return path
  numbers.set(name, number + 1)
  return placeOf(file)
}

const addressOf = (path: string) => `file://${path.split('/').map(encodeURIComponent).join('/')}`

export const fileAddress = (file: string): string =>
  /^(\/|file:)/.test(file) ? addressOf(pathOf(file)) : file
