/*
 * Builds an invitation with the store link for the running platform and passes it to the share
 * function.
 */
import { manifest } from '@/core/user/manifest'
import { getEnterprise } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { os } from '@/platform/os'
import { shareText } from '@/platform/share'

/**
 * Anything but a non-empty string leaves out the sentence with the link.
 */
export function invitation(appName: string, link: unknown): string {
  const call = `Join me on ${appName}, a simple, fast online teaching app.`
  return typeof link === 'string' && link ? `${call} Get it free at ${link}` : call
}

export async function inviteFriends() {
  const { androidAppUrl, iosAppUrl } = getEnterprise()
  const message = invitation(manifest.appName, os === 'ios' ? iosAppUrl : androidAppUrl)
  // A rejected share becomes undefined and so ends without a message.
  const done = await shareText(message, `Join me on ${manifest.appName}`).catch(() => undefined)
  if (done === 'copied') showToast('Copied to clipboard.')
}
