import { meetingHost } from '@/core/services/env'

// A word that begins with a scheme, with "www." or with a user, as e-mail addresses do.
const linkWord = /(?:^|\s)((?:[a-z]{3,9}:(?:\/\/)?(?:[-;:&=+$,\w]+@)?|www\S|[-;:&=+$,\w]+@)[a-z0-9.-]\S+)/i

const withScheme = (text: string, scheme: string) =>
  /^https?:\/\//i.test(text) ? text.replace(/^https?/i, (own) => own.toLowerCase()) : `${scheme}://${text}`

/**
 * The addresses of which a text that is being typed may show a preview. Links to meetings are pasted without a
 * scheme, so a text that names their host is one as a whole.
 */
export function linksIn(text: string): string[] {
  const word = linkWord.exec(text)?.[1]
  const links = [
    ...(text.includes(meetingHost) ? [withScheme(text, 'https')] : []),
    ...(word ? [withScheme(word, 'http')] : []),
  ]
  return [...new Set(links)]
}
