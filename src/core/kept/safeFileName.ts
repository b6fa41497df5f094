// Characters that name another folder, that some file system refuses, or that turn the reading direction and so
// disguise an extension. An encoded slash counts as one, and iPhones decode a path again that holds any "%".
const forbidden = /[\p{Cc}/\\:*?"<>|%\u202a-\u202e\u2066-\u2069]/gu
const longest = 200
// The end is tried once only, not from each of its dots: a name may have thousands.
const edges = /^[\s.]+|(?<![\s.])[\s.]+$/g

function bytesOf(character: string) {
  const code = character.codePointAt(0)!
  return code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4
}

/** The beginning of a text in so many bytes. */
export function shorten(text: string, limit: number) {
  let short = ''
  let bytes = 0
  // By whole characters: half of one can't be written.
  for (const character of text) {
    bytes += bytesOf(character)
    if (bytes > limit) break
    short += character
  }
  return short
}

/** A name for a file that holds text from outside: it stays one name in one folder, on every file system. */
export function safeFileName(text: string | null | undefined, otherwise = 'file'): string {
  const name = (text ?? '').replace(forbidden, '_').replace(edges, '')
  const dot = name.lastIndexOf('.')
  const extension = dot > 0 && name.length - dot <= 10 ? name.slice(dot) : ''
  return shorten(name.slice(0, name.length - extension.length), longest) + extension || otherwise
}
