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

const afterLast = (mark: string, text: string) => text.slice(text.lastIndexOf(mark) + 1)

/**
 * The ending that tells systems and apps what a file is. A name such as "Notes 1.2" has none, but its MIME type tells;
 * what neither tells keeps the name's own.
 */
export function endingOf(name: string, type = ''): string {
  const ending = name.includes('.') ? afterLast('.', name) : ''
  return (fileKind(ending) ?? fileKind(afterLast('/', type)))?.ending ?? ending
}

/** The name under which a file leaves the app: with an ending that opens it. */
export function fileNameOf(title: string, type: string): string {
  const ending = endingOf(title, type)
  return !ending || title.toLowerCase().endsWith(`.${ending}`) ? title : `${title}.${ending}`
}

/** The name of a picture that was written anew, maybe as another type. */
export function renamed(name: string, type: string): string {
  const ending = name.slice(name.lastIndexOf('.') + 1)
  const base = fileKind(ending) && name.includes('.') ? name.slice(0, -ending.length - 1) : name
  const isKept = fileKind(ending)?.type === type && base !== name
  return isKept ? name : `${base || 'picture'}.${type === 'image/jpeg' ? 'jpg' : endingOf('', type)}`
}

/** The type as which a browser may show a file; none for what can hold scripts, or isn't known. */
export function shownAs(type: string): string | undefined {
  const [plain = ''] = type.toLowerCase().split(';')
  if (plain === 'text/plain' || plain === 'text/csv') return 'text/plain;charset=utf-8'
  return plain === 'application/pdf' || /^(audio|video|image)\/(?!svg)[\w.+-]+$/.test(plain)
    ? plain
    : undefined
}

export const typeOfName = (name: string): string =>
  (name.includes('.') && fileKind(name.slice(name.lastIndexOf('.') + 1))?.type) || 'application/octet-stream'
