import blobUtil from 'react-native-blob-util'
import { documentPath } from './documentPath'

const { fs } = blobUtil

/** The path of a folder or file that was picked on Android, as people know it. */
export const getAbsolutePath = async (address: string): Promise<string> =>
  documentPath(address, fs.dirs.LegacySDCardDir) ?? address

/** The path of the file behind a content address of Android. */
export const getRealPathFromContentUri = async (address: string): Promise<string> =>
  documentPath(address, fs.dirs.LegacySDCardDir) ?? (await fs.stat(address)).path
