import { logoutApi, removeTokenApiV1 } from '@/api/account'
import { observables } from '@/core/hubs/observables'
import { auth, endSession, inThisSession } from '@/core/user/session'
import { push } from '@/platform/push'
import { inTime } from './inTime'

/** Ends the session on the server, and on this device whatever the server says. */
export async function onLogoutPress() {
  const { token, id } = auth
  const onLogout = inThisSession(() => {
    endSession()
    push.clearDelivered()
  })
  observables.triggerLoaderObservable(true)
  try {
    await inTime(logoutApi())
  } catch {
    // It also fails when only the device could not be unsubscribed: the token must not stay valid.
    if (token && id !== undefined) removeTokenApiV1(token, id)
  }
  onLogout()
  observables.triggerLoaderObservable(false)
}
