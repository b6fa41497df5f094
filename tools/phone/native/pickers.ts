// The pickers of files and photos. Android's are apps of their own, and ours is in the background meanwhile.
import { ask } from './dialogs'
import { makeFile } from './files'
import { emit, expo, ios } from './runtime'

export interface Picked {
  name: string
  type: string
  bytes: Uint8Array
}
async function pick(name: string) {
  if (!ios) emit('appStateDidChange', { app_state: 'background' })
  const { name: fileName, type: mimeType, bytes } = await ask<Picked>(name)
  if (!ios) emit('appStateDidChange', { app_state: 'active' })
  const file = { uri: makeFile(fileName, bytes), name: fileName, fileName, mimeType, size: bytes.length }
  return { canceled: false, assets: [{ ...file, fileSize: bytes.length, width: 320, height: 240 }] }
}
expo.ExpoDocumentPicker = { getDocumentAsync: () => pick('the picker of files') }
expo.ExponentImagePicker = { launchImageLibraryAsync: () => pick('the picker of photos') }
