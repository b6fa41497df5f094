import { getNewTokenApi } from '@/api/account'
import { endToken, pushSubscription } from '@/api/sessionTokens'
import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import {
  auth,
  getSessionEndObservable,
  inThisSession,
  keepAuth,
  keepParent,
  parentData,
  sessionNumber,
} from '@/core/user/session'
import { storage } from '@/core/kept/storage'
import { inTurn } from '@/platform/lock'
import type { AuthRecord } from '@/records/user'

const hour = 3600_000
const isOld = (time: string, now: number) => now - new Date(time).getTime() > 24 * hour

/**
 * A token is renewed when more than 24 hours have passed since the last time; also when that lies in the future, because
 * the clock was ahead then.
 */
function isRenewalDue(renewed: string | undefined) {
  const age = renewed ? Date.now() - new Date(renewed).getTime() : NaN
  return !(age >= 0 && age <= 24 * hour)
}

/** The channel doesn't wait longer for a new token: the old one still serves. */
const patience = 5000

/** Renews the token when it is due; `then` runs once in either case, unless the session has ended meanwhile. */
export async function refreshToken(then: () => void) {
  const session = sessionNumber
  let isDone = false
  const goOn = inThisSession(() => {
    if (!isDone) then()
    isDone = true
  })
  const isDue = async () => isRenewalDue(await storage.get('tokenRefreshTime'))
  if (!(await isDue())) return goOn()
  if (session !== sessionNumber) return
  const timer = setTimeout(goOn, patience)
  // Windows that are opened together share one renewal: nobody would end the token of another.
  await inTurn(`token of ${auth.id}`, async () => {
    if (session !== sessionNumber || !(await isDue())) return
    const old = auth
    const renewed = await getNewTokenApi().catch(() => null)
    if (!renewed?.token) return
    // Too late to be used: it must not stay valid either.
    if (session !== sessionNumber) return endToken({ id: old.id, ...renewed })
    await afterTokenRefresh(renewed, old, goOn)
  })
  clearTimeout(timer)
  goOn()
}

export async function afterTokenRefresh(renewed: AuthRecord, old: AuthRecord, then: () => void) {
  keepAuth(renewed)
  void storage.set('tokenRefreshTime', String(new Date())).catch(() => undefined)
  then()
  if (parentData?.auth) void refreshParentToken()
  const now = Date.now()
  let due: AuthRecord[] = []
  await storage
    .change('tokensToDelete', (waiting = []) => {
      const all = old.token
        ? [...waiting, { token: old.token, time: new Date().toISOString(), id: old.id }]
        : waiting
      due = all.filter(({ time }) => isOld(time, now))
      return all.filter(({ time }) => !isOld(time, now))
    })
    .catch(() => undefined)
  for (const one of due) endToken({ id: old.id, ...one })
}

export async function refreshParentToken() {
  const parent = parentData
  if (!parent?.auth) return
  const session = sessionNumber
  const keep = (renewed: AuthRecord) => keepParent({ ...parentData, auth: renewed })
  if (sameId(auth.id, parent.auth.id)) return keep(auth)
  const renewed = await getNewTokenApi(true).catch(() => null)
  if (!renewed?.token) return
  if (session !== sessionNumber) return endToken({ id: parent.auth.id, ...renewed })
  endToken(parent.auth)
  keep(renewed)
}

/** Nothing that could still read the account outlives a sign-out, the tokens that were renewed before included. */
export const endTokensWithSession = () =>
  getSessionEndObservable().subscribe(({ auth: last, parent, isRefused }) => {
    if (isRefused) showToast('Please login and try again')
    else endToken(last, pushSubscription())
    if (parent && parent.token !== last.token) endToken(parent, pushSubscription())
    void storage
      .get('tokensToDelete')
      .then(async (waiting = []) => {
        for (const one of waiting) {
          const isOther = one.id !== undefined && !sameId(one.id, last.id)
          endToken({ id: last.id, ...one }, isOther ? pushSubscription() : undefined)
        }
        await storage.remove('tokensToDelete')
      })
      .catch(() => undefined)
  })
