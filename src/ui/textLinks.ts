export interface TextSegment {
  text: string
  link?: boolean
}

const inside = '[-+&@#/%=~_|$?!:,.a-z0-9]'
const group = `\\(${inside}*\\)`
const links = new RegExp(
  `(?:(?:https?|ftp|file)://|www\\.|ftp\\.)(?:${group}|${inside})*(?:${group}|[+&@#/%=~_|$a-z0-9])`,
  'gi',
)

/** Meeting links are pasted without their scheme; where a name, an address or a path goes before, it isn't one. */
function withScheme(text: string, host: string): string {
  if (!text.includes(host)) return text
  const bare = new RegExp(`(?<![a-z0-9.@/-])(${host.replaceAll('.', '\\.')}/[a-z0-9-]+)`, 'gi')
  return text.replace(bare, 'https://$1')
}

/** Cuts a text into its links and what lies between them. */
export function textSegments(text: string, meetingHost?: string): TextSegment[] {
  const whole = meetingHost ? withScheme(text, meetingHost) : text
  const segments: TextSegment[] = []
  let end = 0
  for (const { 0: link, index } of whole.matchAll(links)) {
    if (index > end) segments.push({ text: whole.slice(end, index) })
    segments.push({ text: link, link: true })
    end = index + link.length
  }
  if (end < whole.length) segments.push({ text: whole.slice(end) })
  return segments
}
