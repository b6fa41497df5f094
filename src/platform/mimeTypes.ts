const office = 'application/vnd.openxmlformats-officedocument'

const types: Record<string, string> = {
  aac: 'audio/aac',
  bmp: 'image/bmp',
  csv: 'text/csv',
  doc: 'application/msword',
  docx: `${office}.wordprocessingml.document`,
  gif: 'image/gif',
  heic: 'image/heic',
  html: 'text/html',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  m4a: 'audio/x-m4a',
  m4v: 'video/m4v',
  mov: 'video/quicktime',
  mp3: 'audio/mpeg',
  mp4: 'video/mp4',
  ogg: 'audio/ogg',
  pdf: 'application/pdf',
  png: 'image/png',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: `${office}.presentationml.presentation`,
  svg: 'image/svg+xml',
  txt: 'text/plain',
  wav: 'audio/wav',
  webm: 'video/webm',
  webp: 'image/webp',
  xls: 'application/vnd.ms-excel',
  xlsx: `${office}.spreadsheetml.sheet`,
  zip: 'application/zip',
}

/** Finds a type and its usual ending by the ending of a file, or by the tail of the type, such as "msword". */
export function fileKind(ending: string): { ending: string; type: string } | undefined {
  const wanted = ending.toLowerCase()
  if (Object.hasOwn(types, wanted)) return { ending: wanted, type: types[wanted]! }
  const found = Object.entries(types).find(([, type]) => type.endsWith(`/${wanted}`))
  return found && { ending: found[0], type: found[1] }
}

export const typeOfName = (name: string): string =>
  (name.includes('.') && fileKind(name.slice(name.lastIndexOf('.') + 1))?.type) || 'application/octet-stream'
