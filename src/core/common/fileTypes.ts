/*
 * Turns the type or the name of a file into an upload type, an extension, a place on the device,
 * or an icon with its colour. The answers come from constant tables, which are read only after
 * Object.hasOwn has found the key, so that a type such as "constructor" can't pick up an inherited
 * member. Keys match exactly, case included, and what a table lacks falls to a rule in the
 * function that reads it.
 */
import { savedFilesFolder } from '@/platform/folder'
import type { Id } from '@/records/common'
import { safeFileName } from '@/core/kept/safeFileName'
import { variables } from './theme'

const office = 'application/vnd.openxmlformats-officedocument'

/** What uploads call a type; every other type keeps its name. */
const sentAs: Record<string, string> = {
  'audio/mpeg': 'audio/mp3',
  'audio/x-m4a': 'audio/m4a',
  [`${office}.wordprocessingml.document`]: 'application/docx',
  'application/msword': 'application/doc',
  'application/vnd.ms-powerpoint': 'application/ppt',
  [`${office}.presentationml.presentation`]: 'application/pptx',
  'application/vnd.ms-excel': 'application/xls',
  [`${office}.spreadsheetml.sheet`]: 'application/xlsx',
  'text/plain': 'text/txt',
}

/**
 * Null, undefined and an empty text come back as they are, which is why the result can have the
 * type of the argument. "application/pdf" has no entry and comes back unchanged too.
 */
export const getMimeType = <T extends string | null | undefined>(type: T): string | T =>
  type && Object.hasOwn(sentAs, type) ? sentAs[type]! : type

const extensions: Record<string, string> = { 'text/plain': 'txt', 'audio/mpeg': 'mp3' }

/**
 * Without an entry, what follows the last slash is the extension: "application/pdf" gives "pdf". A
 * type without a slash comes back whole, because lastIndexOf then gives -1 and the slice starts at
 * 0.
 */
export const getExtensionFromContentType = <T extends string | null | undefined>(type: T): string | T =>
  type && (Object.hasOwn(extensions, type) ? extensions[type]! : type.slice(type.lastIndexOf('/') + 1))

/** Where a resource that is kept for offline use lies. */
export function getOfflineResourceDownloadPath(id: Id, contentType: string | null | undefined) {
  const extension = getExtensionFromContentType(contentType) ?? ''
  // The id and the extension go through safeFileName as one name, so a slash in either can't lead
  // into another folder.
  const fileLocation = `/Resources/${safeFileName(`resource_${id}.${extension}`)}`
  // fileLocation leaves out the folder that path begins with; savedFilesFolder is asked anew on
  // each call.
  return { extension, fileLocation, path: `${savedFilesFolder()}${fileLocation}` }
}

/**
 * These keys make up FileIcon, so a table below can't name an icon that has no colour here.
 */
const colours = {
  'file-word': '#3BAFDA',
  'file-pdf': '#BF263C',
  'file-powerpoint': '#E8573F',
  'file-alt': '#AAB2BD',
  'file-excel': '#E0684A',
  'file-csv': variables.primaryPalette2,
  'file-archive': '#264653',
  'file-image': variables.primaryColor,
  file: variables.primaryDark,
}
export type FileIcon = keyof typeof colours
const icon = (name: FileIcon) => ({ name, color: colours[name] })

/** The types that the document pickers report: MIME types, and type identifiers on Apple's systems. */
const iconTypes: Record<string, FileIcon> = {
  'application/msword': 'file-word',
  [`${office}.wordprocessingml.document`]: 'file-word',
  'com.microsoft.word.doc': 'file-word',
  'org.openxmlformats.wordprocessingml.document': 'file-word',
  'application/docx': 'file-word',
  'application/doc': 'file-word',
  'application/pdf': 'file-pdf',
  'com.adobe.pdf': 'file-pdf',
  'application/vnd.ms-powerpoint': 'file-powerpoint',
  [`${office}.presentationml.presentation`]: 'file-powerpoint',
  'com.microsoft.powerpoint.ppt': 'file-powerpoint',
  'org.openxmlformats.presentationml.presentation': 'file-powerpoint',
  'application/pptx': 'file-powerpoint',
  'application/ppt': 'file-powerpoint',
  'text/plain': 'file-alt',
  'public.plain-text': 'file-alt',
  'application/vnd.ms-excel': 'file-excel',
  [`${office}.spreadsheetml.sheet`]: 'file-excel',
  'com.microsoft.excel.xls': 'file-excel',
  'org.openxmlformats.spreadsheetml.sheet': 'file-excel',
  'text/csv': 'file-csv',
  'public.comma-separated-values-text': 'file-csv',
  'application/zip': 'file-archive',
  'public.zip-archive': 'file-archive',
}

/** The icon of a file by its type. */
export function getIconData(type: string | null | undefined) {
  if (type && Object.hasOwn(iconTypes, type)) return icon(iconTypes[type]!)
  // An image needs no entry: "image/webp" is known by the word within it. A missing type gets the
  // plain file icon.
  return icon(type?.includes('image') ? 'file-image' : 'file')
}

const iconExtensions: Record<string, FileIcon> = {
  doc: 'file-word',
  docx: 'file-word',
  pdf: 'file-pdf',
  ppt: 'file-powerpoint',
  pptx: 'file-powerpoint',
  txt: 'file-alt',
  xls: 'file-excel',
  xlsx: 'file-excel',
  zip: 'file-archive',
  csv: 'file-csv',
  jpg: 'file-image',
  png: 'file-image',
  gif: 'file-image',
  jpeg: 'file-image',
}

/** The icon of a file by its name. */
export function getResIconData(name: string | null | undefined) {
  // A name without a dot counts as its own extension, so "zip" gets the archive icon; of
  // "a.b.pptx" only "pptx" counts.
  const extension = name?.slice(name.lastIndexOf('.') + 1) ?? ''
  return icon(Object.hasOwn(iconExtensions, extension) ? iconExtensions[extension]! : 'file')
}
