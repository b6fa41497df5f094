import { authService, settingsService } from '@/core/services/address'
import { storage } from '@/core/kept/storage'
import { http } from '@/core/services/http'
import { errand } from '@/core/services/outbox'
import { getEnterprise, getFirebaseToken } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { AuthRecord } from '@/records/user'

interface PushSubscription {
  enterpriseID?: string
  fcmToken?: string
  platform?: string
}
interface TokenEnd {
  id: Id
  token: string
  /** Gets no more notifications of that user. */
  device?: PushSubscription
}

/** The device as the services know it; undefined while it has no token for notifications. */
export function pushSubscription(): PushSubscription | undefined {
  const { os, token } = getFirebaseToken()
  return os && token
    ? { enterpriseID: getEnterprise().enterpriseID, fcmToken: token, platform: os }
    : undefined
}

/** With the very token that ends: whoever is signed in by now has nothing to do with it. */
export async function logoutApi({ id, token, device }: TokenEnd) {
  const options = { Authorization: token, keepSession: true }
  if (device)
    await http
      .post(settingsService`/v1/users/${id}/enterprise/devices/push/unsubscribe`, device, options)
      .catch((error: { status?: number }) => {
        // What the services refuse here is no reason to leave the token valid.
        if (!error.status || error.status >= 500) throw error
      })
  return http.get(authService`/v1/users/${id}/logout/${token}`, options)
}

const tokenEnds = errand<TokenEnd>('tokenEnd', { send: logoutApi, secret: true, ofDevice: true })

/** Makes a token worthless, now or as soon as the services can be reached. */
export function endToken({ id, token }: AuthRecord, device?: PushSubscription) {
  if (id !== undefined && id !== null && token)
    void tokenEnds.post(token, { id, token, device }).catch(() => undefined)
}

/** Keeps a token that is still wanted: it ends with a later renewal, or at the sign-out with its notifications. */
export function putDownToken({ id, token }: AuthRecord) {
  if (!token) return
  const put = { token, id, time: new Date().toISOString() }
  void storage.change('tokensToDelete', (waiting = []) => [...waiting, put]).catch(() => undefined)
}
