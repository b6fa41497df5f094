import { observables } from '@/core/hubs/observables'
import { BgDownloadModule } from '@/core/kept/deviceFiles'
import { isReachable, onReturn } from '@/core/services/connection'
import { currentAppState } from '@/platform/appState'
import { arriving } from '@/platform/arriving'
import { hasNewZone } from '@/platform/locale'
import { isHeld } from '@/platform/lock'
import { startAnew } from '@/platform/store/otherWindows'
import { isAsking } from '@/ui/ask'
import { isActing } from '@/ui/data/useAction'
import { navigationRef } from '@/ui/navigation/moves'
import { isWorkHeld } from '@/ui/navigation/useLeaveGuard'
import { isSaying } from '@/ui/toasts'

/** Whether something would be lost or never read if the app began anew: without a network, all that the pages show. */
async function isBusy() {
  const { isWriting } = await arriving(() => import('@/messaging'))
  // Tests, live classes, payments and uploads are held.
  if ((await isHeld()) || (await BgDownloadModule.isDownloadActive())) return true
  return isReachable() === false || isWorkHeld() || isActing() || isWriting() || isAsking() || isSaying()
}

/** Long enough to hear of the network, and for what a link or a notification opens. */
const pause = 2000

let timer: ReturnType<typeof setTimeout> | undefined
/** A link or a notification has brought the user here, and the way back doesn't lead there again. */
let isCalled = false
export const noteCall = () => void (isCalled = true)

function look() {
  clearTimeout(timer)
  if (!hasNewZone()) return
  timer = setTimeout(async () => {
    if ((await isBusy()) || isCalled || currentAppState() !== 'active') return
    startAnew()
  }, pause)
}

/**
 * A phone's engine keeps the time zone in which it began: after a journey all times would be wrong. The app begins anew
 * in the new one as soon as that costs its user nothing: it looks at each return, of the network too, and each new page.
 */
export function followZone(): () => void {
  const subscriptions = [
    observables.getPushNotificationObservable().subscribe(noteCall),
    observables.getAppStateObservable().subscribe((state) => {
      if (state === 'active') look()
      else isCalled = false
    }),
    observables.getPageRouteObservable().subscribe(() => {
      if (navigationRef.isReady() && !navigationRef.getRootState()?.index) isCalled = false
      look()
    }),
  ]
  const stop = onReturn(look)
  return () => {
    stop()
    clearTimeout(timer)
    subscriptions.forEach((subscription) => subscription.unsubscribe())
  }
}
