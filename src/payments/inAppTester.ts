import { classroomService } from '@/core/services/address'
import { deliver } from '@/core/services/attempt'
import { held } from '@/core/hubs/hub'
import { http } from '@/core/services/http'
import { getEnterprise, onNewUser } from '@/core/user/session'
import { os } from '@/platform/os'

const tester = held(false)('getIamInappTesterObservable', 'publish')

export const { getIamInappTesterObservable } = tester
onNewUser(() => tester.publish(false))
export const isIamInAppTester = () => tester.getIamInappTesterObservable().value
export const setIamInAppTester = (value: boolean) => tester.publish(value)

export const isIAMInAppPurchaseTesterApi = () =>
  http.get<{ tester?: boolean } | null>(
    classroomService`/v1/enterprise/${getEnterprise().enterpriseID}/in-app-purchase/is-iam-tester`,
  )

/** Asks whether the user tries out the store's purchases; only the iOS app has any. */
export function checkIAmTester() {
  if (os !== 'ios') return
  void deliver(isIAMInAppPurchaseTesterApi).then((reply) => {
    if (reply !== undefined) setIamInAppTester(!!reply?.tester)
  })
}
