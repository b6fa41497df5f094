import { getChildTokenApi, getUserDetailsApi, logoutApi, removeTokenApiV1 } from '@/api/account'
import { retryDelay } from '@/core/kept/cache'
import { LoginState } from '@/core/common/enums'
import { asFailure, shouldRetryApiCall, somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import {
  auth,
  changeUser,
  inThisSession,
  parentData,
  sessionNumber,
  setPushNotificationData,
  startSession,
} from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { push } from '@/platform/push'
import type { LoginReplyRecord, ParentDataRecord, UserRecord } from '@/records/user'
import { PipModule } from '@/ui/media/PipModule'
import { inTime } from './inTime'

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

/** The loader covers everything meanwhile: so there is an end to it. */
async function upToThreeTimes<T>(run: () => Promise<T>): Promise<T> {
  for (let tries = 1; ; tries++) {
    try {
      return await run()
    } catch (error) {
      const { status, message } = asFailure(error)
      if (tries === 3 || message === 'Child Not Found' || !shouldRetryApiCall(status)) throw error
      await wait(retryDelay)
    }
  }
}

/** Nobody uses it any more: it must not stay valid either. */
function dropToken({ auth: { token, id } }: LoginReplyRecord) {
  if (token) removeTokenApiV1(token, id!)
}

/** Puts another account of the family in the place of the signed-in one. Resolves with false when nothing changed. */
export async function switchAccount(account: UserRecord): Promise<boolean> {
  const parent = parentData
  if (!parent?.auth || !parent.user) return false
  const isParent = sameId(account.id, parent.user.id)
  const session = sessionNumber
  const { id, token } = auth
  observables.triggerLoaderObservable(true)
  try {
    const reply: LoginReplyRecord = isParent
      ? { auth: parent.auth, user: parent.user }
      : await upToThreeTimes(() => inTime(getChildTokenApi(account.id!), dropToken))
    if (session !== sessionNumber) {
      if (!isParent) dropToken(reply)
      return false
    }
    const isFromSibling = !isParent && !sameId(id, parent.auth.id)
    // The new account is in hand: the old token's end is no reason to stay.
    if (isFromSibling)
      await upToThreeTimes(() => inTime(logoutApi())).catch(() => removeTokenApiV1(token!, id!))
    if (session !== sessionNumber) return false
    return await putInPlace(reply, parent, isParent)
  } catch (error) {
    const { message } = asFailure(error)
    if (session === sessionNumber) showToast(message === 'Child Not Found' ? message : somethingWrong)
    return false
  } finally {
    observables.triggerLoaderObservable(false)
  }
}

async function putInPlace(reply: LoginReplyRecord, parent: ParentDataRecord, isParent: boolean) {
  void PipModule.closePipVideoPlayerActivity()
  // Every page of the former account goes before the first one of the new account is drawn.
  if (!(await startSession(reply, { parent, state: LoginState.init }))) return false
  if (!isParent) {
    push.clearDelivered()
    setPushNotificationData(undefined)
  }
  observables.triggerAppUserObservable(reply.user)
  const goOn = inThisSession(() => {
    observables.setAppLoginState(LoginState.loggedIn)
    observables.triggerNavigationContainerLoadedObservable(true)
    if (isParent) refreshUserData()
  })
  setTimeout(goOn, 2000)
  return true
}

/** The parent's record is as old as the last time that the parent was signed in. */
function refreshUserData() {
  const keep = inThisSession((user: UserRecord | null) => void (user?.id && changeUser(() => user)))
  void upToThreeTimes(getUserDetailsApi).then(keep, () => undefined)
}
