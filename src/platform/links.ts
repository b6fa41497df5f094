import { openAddress } from './openAddress'

const schemes = /^(https?|ftp):\/\/[^/]/i

/** The whole address that a link in a text means; undefined for one that no page of the web can have. */
export function fullAddress(link: string): string | undefined {
  const text = link.trim()
  if (schemes.test(text)) return text
  if (/^[a-z][a-z\d+.-]*:/i.test(text) && !/^[^/:]+:\d+(\/|$)/.test(text)) return undefined
  return text && !/^[/\\]/.test(text) ? `${/^ftp\./i.test(text) ? 'ftp' : 'http'}://${text}` : undefined
}

/** Opens a link that came from outside: only pages of the web, never the app itself or a file. Tells whether it did. */
export async function openLink(link: string): Promise<boolean> {
  const address = fullAddress(link)
  if (!address) return false
  return openAddress(address).then(
    () => true,
    () => false,
  )
}

// Other people typed these: what follows the colon must stay a number or an address.
export const dialAddress = (phone: string) => `tel:${phone.replace(/[^\d+]/g, '')}`
export const mailAddress = (email: string) => `mailto:${encodeURIComponent(email).replace('%40', '@')}`
