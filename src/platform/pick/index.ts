import * as DocumentPicker from 'expo-document-picker'
import * as ImagePicker from 'expo-image-picker'
import { typeOfName } from '@/platform/mimeTypes'
import { dialogsHaveGone } from '@/platform/modal/leaving'
import { os } from '@/platform/os'
import type { PickedFileRecord } from '@/records/common'
import { cut, middlePart } from './crop'
import type { Crop, DocumentChoice, PickedPhoto } from './types'

/** Lets the user choose files; nothing when the picker is dismissed. */
export async function pickDocuments({ types, many = false }: DocumentChoice = {}): Promise<
  PickedFileRecord[]
> {
  await dialogsHaveGone()
  const { assets } = await DocumentPicker.getDocumentAsync({
    type: types?.length ? [...types] : '*/*',
    multiple: many,
    copyToCacheDirectory: true,
  })
  return (assets ?? []).map(({ uri, name, size, mimeType }) => ({
    uri,
    name,
    type: mimeType ?? typeOfName(name),
    size,
  }))
}

/**
 * Lets the user choose one photo, and the part of it where the system has a frame for that; nothing when the picker is
 * dismissed.
 */
export async function pickPhoto(crop?: Crop): Promise<PickedPhoto | undefined> {
  // Apple's own frame is always square.
  const framed = !!crop && (os === 'android' || crop.width === crop.height)
  await dialogsHaveGone()
  const { assets } = await ImagePicker.launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsEditing: framed,
    ...(framed ? { aspect: [crop.width, crop.height] as [number, number] } : {}),
    quality: 1,
  })
  const asset = assets?.[0]
  if (!asset) return undefined
  const { uri, width, height, mimeType = typeOfName(uri), fileName } = asset
  const photo = { path: uri, name: fileName ?? '', width, height, mime: mimeType }
  return framed ? cut(photo, middlePart(photo, crop), crop) : photo
}
