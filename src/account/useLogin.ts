/*
 * Runs a login request supplied by the caller and picks what follows: messages at the field, a
 * general failure, the choice of a child account, or the app itself. `busy` blocks a second login
 * meanwhile, and a reply that comes after the page was left is not acted on.
 */
import { useState } from 'react'
import { endToken } from '@/api/sessionTokens'
import { asFailure, somethingWrong } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { showFailure } from '@/core/common/toast'
import type { LoginReplyRecord } from '@/records/user'
import type { Messages } from '@/ui/form/useForm'
import type { Moves } from '@/ui/navigation/useMoves'
import { appLogin } from './appLogin'
import { chooseAccountObservables } from './chooseAccountObservables'
import { refusedLogin } from './loginRules'
import type { LoginParams } from './params'
import { usePlace } from './usePlace'

/** The road of both logins: a parent chooses an account first, everybody else is in. */
export function useLogin(
  moves: Moves,
  params: LoginParams | undefined,
  field: 'username' | 'phone',
  say: (messages: Messages) => void,
) {
  const [busy, setBusy] = useState(false)
  const place = usePlace()
  // `busy` is left on when appLogin takes over, and this is what ends it then; the value sent is
  // not used.
  useObservable(chooseAccountObservables.getUserItemLoaderObservable, () => setBusy(false))

  const login = async (send: () => Promise<LoginReplyRecord>) => {
    if (busy) return
    // Whoever has left the page may be signing in as somebody else by then.
    const here = place.hold()
    setBusy(true)
    let reply: LoginReplyRecord
    try {
      reply = await send()
    } catch (error) {
      if (!here()) return
      setBusy(false)
      const messages = refusedLogin(asFailure(error), field)
      return messages ? say(messages) : showFailure(somethingWrong)
    }
    // Nobody is waiting for this session any more, so its token is ended rather than left open.
    if (!here()) return endToken(reply.auth)
    // A missing list and an empty one both mean there is nobody to choose.
    if (!reply.user.children?.length) return appLogin(reply, params)
    // Cleared before the push, so the login can be used again when the user comes back from the
    // choice.
    setBusy(false)
    moves.push('ChooseAccount', { parentData: reply, routeParams: params })
  }
  return { busy, login: (send: () => Promise<LoginReplyRecord>) => void login(send) }
}
