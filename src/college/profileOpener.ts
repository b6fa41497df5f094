import { getEnterprise, auth } from '@/core/user/session'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { Moves } from '@/ui/navigation/useMoves'

/** What a press on somebody does; nothing where profiles are closed. One's own is always open. */
export function profileOpener(moves: Moves, id: Id): (() => void) | undefined {
  if (sameId(id, auth.id)) return () => moves.goTo('UserProfile')
  if (getEnterprise().features?.disableProfileNavigation) return undefined
  return () => moves.push('UserProfilePublicView', { user: id })
}
