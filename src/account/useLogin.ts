import { useState } from 'react'
import { asFailure } from '@/core/failure'
import { useObservable } from '@/core/hub'
import type { ApiErrorRecord } from '@/records/common'
import type { LoginReplyRecord } from '@/records/user'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { appLogin } from './appLogin'
import { chooseAccountObservables } from './chooseAccountObservables'
import type { LoginParams } from './params'

/** The road of both logins: a parent chooses an account first, everybody else is in. */
export function useLogin(
  navigation: AppNavigation,
  params: LoginParams | undefined,
  refused: (error: ApiErrorRecord) => void,
) {
  const [busy, setBusy] = useState(false)
  useObservable(chooseAccountObservables.getUserItemLoaderObservable, () => setBusy(false))

  const login = async (send: () => Promise<LoginReplyRecord>) => {
    if (busy) return
    setBusy(true)
    let reply: LoginReplyRecord
    try {
      reply = await send()
    } catch (error) {
      setBusy(false)
      return refused(asFailure(error))
    }
    if (!reply.user.children?.length) return appLogin(reply, params)
    setBusy(false)
    push(navigation, 'ChooseAccount', { parentData: reply, routeParams: params })
  }
  return { busy, login: (send: () => Promise<LoginReplyRecord>) => void login(send) }
}
