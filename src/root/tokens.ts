import { getNewTokenApi, removeTokenApi, removeTokenApiV1 } from '@/api/account'
import { sameId } from '@/core/common/ids'
import { auth, inThisSession, parentData, sessionNumber, setAuth, setParentData } from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import type { AuthRecord } from '@/records/user'

const hour = 3600_000
const isOld = (time: string, now: number) => now - new Date(time).getTime() > 24 * hour

/** A token is renewed when more than 24 hours have passed since the last time. */
const isRenewalDue = (renewed: string | undefined) =>
  !renewed || !(Date.now() - new Date(renewed).getTime() <= 24 * hour)

/** Renews the token when it is due; `then` runs in either case, unless the session has ended meanwhile. */
export async function refreshToken(then: () => void) {
  const old = auth
  const session = sessionNumber
  const goOn = inThisSession(then)
  if (!isRenewalDue(await storage.get('tokenRefreshTime').catch(() => undefined))) return goOn()
  if (session !== sessionNumber) return
  let renewed: AuthRecord | null
  try {
    renewed = await getNewTokenApi()
  } catch {
    return goOn()
  }
  if (!renewed?.token) return goOn()
  // Too late to be used: it must not stay valid either.
  if (session !== sessionNumber) return removeTokenApiV1(renewed.token, renewed.id ?? old.id!)
  await afterTokenRefresh(renewed, old, goOn)
}

export async function afterTokenRefresh(renewed: AuthRecord, old: AuthRecord, then: () => void) {
  setAuth(renewed)
  void storage.set('auth', renewed)
  void storage.set('tokenRefreshTime', String(new Date()))
  then()
  if (parentData?.auth) void refreshParentToken()
  const waiting = (await storage.get('tokensToDelete')) ?? []
  if (old.token) waiting.push({ token: old.token, time: new Date().toISOString(), id: old.id })
  const now = Date.now()
  for (const { token, time, id } of waiting) {
    if (!isOld(time, now)) continue
    if (id === undefined) removeTokenApi(token)
    else removeTokenApiV1(token, id)
  }
  await storage.set(
    'tokensToDelete',
    waiting.filter(({ time }) => !isOld(time, now)),
  )
}

export async function refreshParentToken() {
  const parent = parentData
  if (!parent?.auth) return
  const session = sessionNumber
  const keep = (renewed: AuthRecord) => {
    const next = { ...parentData, auth: renewed }
    void storage.set('parentData', next)
    setParentData(next)
  }
  if (sameId(auth.id, parent.auth.id)) return keep(auth)
  const renewed = await getNewTokenApi(true).catch(() => null)
  if (!renewed?.token) return
  if (session !== sessionNumber) return removeTokenApiV1(renewed.token, renewed.id ?? parent.auth.id!)
  if (parent.auth.token) removeTokenApi(parent.auth.token, true)
  keep(renewed)
}
