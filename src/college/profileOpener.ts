import { getEnterprise, auth } from '@/core/user/session'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { goTo, push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** What a press on somebody does; nothing where profiles are closed. One's own is always open. */
export function profileOpener(navigation: AppNavigation, id: Id): (() => void) | undefined {
  if (sameId(id, auth.id)) return () => goTo(navigation, 'UserProfile')
  if (getEnterprise().features?.disableProfileNavigation) return undefined
  return () => push(navigation, 'UserProfilePublicView', { user: id })
}
