import { getChildTokenApi, getUserDetailsApi } from '@/api/account'
import { endToken, pushSubscription, putDownToken } from '@/api/sessionTokens'
import { LoginState } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { showFailure } from '@/core/common/toast'
import { observables } from '@/core/hubs/observables'
import { attempt, upToDate } from '@/core/services/attempt'
import { covered } from '@/core/services/covered'
import { asFailure, isOffline, shouldRetryApiCall, somethingWrong } from '@/core/services/failure'
import {
  auth,
  changeUser,
  inThisSession,
  parentData,
  sessionNumber,
  setPushNotificationData,
  startSession,
  user,
} from '@/core/user/session'
import { push } from '@/platform/push'
import type { ApiErrorRecord } from '@/records/common'
import type { LoginReplyRecord, ParentDataRecord, UserRecord } from '@/records/user'
import { PipModule } from '@/ui/media/PipModule'

const childNotFound = 'Child Not Found'
const isHopeless = (failure: ApiErrorRecord) =>
  failure.message === childNotFound || (!isOffline(failure) && !shouldRetryApiCall(failure.status))
const threeTimes = <T>(run: () => Promise<T>) => attempt(run, { tries: 3, final: isHopeless })

/** Puts another account of the family in the place of the signed-in one. Resolves with false when nothing changed. */
export async function switchAccount(account: UserRecord): Promise<boolean> {
  if (!parentData?.auth || !parentData.user) return false
  const isParent = sameId(account.id, parentData.user.id)
  const session = sessionNumber
  const drop = (late: LoginReplyRecord) => endToken(late.auth)
  try {
    const child = isParent
      ? undefined
      : await covered(
          threeTimes(() => getChildTokenApi(account.id!)),
          drop,
        )
    if (session !== sessionNumber) {
      if (child) drop(child)
      return false
    }
    // As it stands now: its token may have been renewed while the child's was on its way.
    const parent = parentData
    if (!sameId(auth.id, parent.auth!.id)) {
      // The new account is in hand; a child's old token is of no more use.
      if (!isParent) endToken(auth, pushSubscription())
      // The parent still gets the child's notifications, until signing out.
      else putDownToken(auth)
    }
    return await putInPlace(child ?? { auth: parent.auth!, user: parent.user! }, parent, isParent)
  } catch (error) {
    const { message } = asFailure(error)
    if (session === sessionNumber) showFailure(message === childNotFound ? message : somethingWrong)
    return false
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
  const keep = inThisSession((newest: UserRecord | null) => void (newest?.id && changeUser(() => newest)))
  threeTimes(() => upToDate(() => user, getUserDetailsApi)).then(keep, () => undefined)
}
