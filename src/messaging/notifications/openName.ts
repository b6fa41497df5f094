import { sameId } from '@/core/common/ids'
import { auth, getEnterprise } from '@/core/user/session'
import type { Moves } from '@/ui/navigation/useMoves'
import type { Name } from './sentence'

/** What a tap on a name does; undefined where the institution keeps profiles closed. */
export function openName(moves: Moves, { user, classroom }: Name): (() => void) | undefined {
  if (classroom !== undefined) return () => moves.push('Classroom', { classroom })
  if (user === undefined) return undefined
  if (sameId(user, auth.id)) return () => moves.goTo('UserProfile')
  if (getEnterprise().features?.disableProfileNavigation) return undefined
  return () => moves.push('UserProfilePublicView', { user })
}
