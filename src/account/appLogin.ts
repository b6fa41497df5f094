/*
 * Starts the session from a login's reply, ends the spinners of whoever listens, and opens the
 * wanted page once the signed-in pages stand. Without a session it stops after the spinners.
 */
import { startSession } from '@/core/user/session'
import type { LoginReplyRecord, ParentDataRecord } from '@/records/user'
import { addUserIp } from './addUserIp'
import { chooseAccountObservables } from './chooseAccountObservables'
import { openWanted, signedInPages } from './openWanted'
import type { LoginParams } from './params'

/** Turns a login's reply into the app's session and opens what the visitor came for. */
export async function appLogin(reply: LoginReplyRecord, params: LoginParams = {}, parent?: ParentDataRecord) {
  // Subscribes before the session starts: the pages may load while startSession is still awaited,
  // and a later subscription would miss that and wait on.
  const pages = signedInPages()
  const isIn = await startSession(reply, { parent })
  // Comes before the test of isIn, so the spinners end after a refused session as well.
  chooseAccountObservables.triggerUserItemLoaderObserver(true)
  if (!isIn) return
  addUserIp()
  await pages
  await openWanted({ id: params.classroomId, kind: params.screenName, targetPage: params.targetPage })
}
