import { Directory } from 'expo-file-system'
import blobUtil from 'react-native-blob-util'
import { os } from '@/platform/os'

/** Lets the user choose a folder, which the app may then write to for good; rejects when none is chosen. */
export const pickFolder = async (): Promise<string> => (await Directory.pickDirectoryAsync()).uri

/** Where the app keeps files that the user can find: its documents, or the device's public downloads. */
export const savedFilesFolder = (): string =>
  os === 'ios' ? blobUtil.fs.dirs.DocumentDir : blobUtil.fs.dirs.LegacyDownloadDir
