import { sameId } from '@/core/common/ids'
import { auth, getEnterprise } from '@/core/user/session'
import { goTo, push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import type { Name } from './sentence'

/** What a tap on a name does; undefined where the institution keeps profiles closed. */
export function openName(navigation: AppNavigation, { user, classroom }: Name): (() => void) | undefined {
  if (classroom !== undefined) return () => push(navigation, 'Classroom', { classroom })
  if (user === undefined) return undefined
  if (sameId(user, auth.id)) return () => goTo(navigation, 'UserProfile')
  if (getEnterprise().features?.disableProfileNavigation) return undefined
  return () => push(navigation, 'UserProfilePublicView', { user })
}
