import { isIAMInAppPurchaseTesterApi } from '@/api/coursePurchase'
import { deliver } from '@/core/services/attempt'
import { held } from '@/core/hubs/hub'
import { onNewUser } from '@/core/user/session'
import { os } from '@/platform/os'

const tester = held(false)('getIamInappTesterObservable', 'publish')

export const { getIamInappTesterObservable } = tester
onNewUser(() => tester.publish(false))
export const isIamInAppTester = () => tester.getIamInappTesterObservable().value
export const setIamInAppTester = (value: boolean) => tester.publish(value)

/** Asks whether the user tries out the store's purchases; only the iOS app has any. */
export function checkIAmTester() {
  if (os !== 'ios') return
  void deliver(isIAMInAppPurchaseTesterApi).then((reply) => {
    if (reply !== undefined) setIamInAppTester(!!reply?.tester)
  })
}
