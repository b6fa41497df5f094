import { Directory } from 'expo-file-system'
import blobUtil from 'react-native-blob-util'
import { os } from '@/platform/os'

/** Lets the user choose a folder, which the app may then write to for good; rejects when none is chosen. */
export async function pickFolder(): Promise<string> {
  const { uri } = await Directory.pickDirectoryAsync()
  // The package ends it with a slash, which belongs to no address of Android.
  return uri.replace(/\/$/, '')
}

/** Where the app keeps files that the user can find: its documents, or the device's public downloads. */
export const savedFilesFolder = (): string =>
  os === 'ios' ? blobUtil.fs.dirs.DocumentDir : blobUtil.fs.dirs.LegacyDownloadDir
