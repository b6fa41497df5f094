import { manifest } from '@/core/user/manifest'
import { getEnterprise, user } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { getLanguage } from '@/core/common/words'
import { shareText } from '@/platform/share'
import type { CourseRecord } from '@/records/course'

/** Offers the address of a course to the phone's other apps. */
export async function invite({ id, uName }: CourseRecord) {
  const { appName } = manifest
  const { course_small: word, courses_small: words } = getLanguage()
  // Where courses are called batches, an address with "course" is a classroom's.
  const path = word === 'batch' && uName ? `${words}/${uName}` : `course/${id}`
  const link = `https://${getEnterprise().domainName}/#/${path}`
  const message = `${user.firstName} ${user.lastName} is inviting to join the ${word} on ${appName}, click this link: \n ${link} \n\n Or open ${appName} and enter this code: \n ${id}`
  const done = await shareText(message, `Join my ${word} on ${appName} : \n`).catch(() => undefined)
  if (done === 'copied') showToast('Copied to clipboard.')
}
