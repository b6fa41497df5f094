/*
 * Puts together the title and message of an invitation from the app's name, the signed-in user and
 * their enterprise's domain.
 */
import { manifest } from '@/core/user/manifest'
import { getEnterprise, user } from '@/core/user/session'
import type { ClassroomRecord } from '@/records/classroom'
import { fullName } from '@/ui/people/PersonRow'

/** What the user sends to those who should join the classroom. */
export function invitation({ id }: ClassroomRecord) {
  const { appName } = manifest
  // For classroom 42 the link ends in `/classroom/42`, and the message repeats 42 as the code to
  // type by hand.
  const link = `https://${getEnterprise().domainName}/#/classroom/${id}`
  return {
    title: `Join my classroom on ${appName} : \n`,
    message: `${fullName(user)} is inviting to join the classroom on ${appName}, click this link: \n ${link} \n\n Or open ${appName} and enter this code: \n ${id}`,
  }
}
