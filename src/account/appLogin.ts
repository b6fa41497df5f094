import { somethingWrong } from '@/core/services/failure'
import { startSession } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import type { LoginReplyRecord, ParentDataRecord } from '@/records/user'
import { addUserIp } from './addUserIp'
import { chooseAccountObservables } from './chooseAccountObservables'
import { openWanted, signedInPages } from './openWanted'
import type { LoginParams } from './params'

/** Turns a login's reply into the app's session and opens what the visitor came for. */
export async function appLogin(reply: LoginReplyRecord, params: LoginParams = {}, parent?: ParentDataRecord) {
  const pages = signedInPages()
  try {
    if (!(await startSession(reply, { parent }))) return
    addUserIp()
  } catch {
    return showFailure(somethingWrong)
  } finally {
    chooseAccountObservables.triggerUserItemLoaderObserver(true)
  }
  await pages
  await openWanted({ id: params.classroomId, kind: params.screenName, targetPage: params.targetPage })
}
