import { awakeNow, steadyNow } from '@/core/common/clock'
import { observables } from '@/core/hubs/observables'
import { BgDownloadModule } from '@/core/kept/deviceFiles'
import { isReachable, onReturn } from '@/core/services/connection'
import { currentAppState } from '@/platform/appState'
import { arriving } from '@/platform/arriving'
import { hasNewZone } from '@/platform/locale'
import { isHeld } from '@/platform/lock'
import { startAnew } from '@/platform/store/otherWindows'
import { isActing } from '@/ui/data/useAction'
import { isDialogOpen } from '@/ui/Modal'
import { isOverlaid } from '@/ui/navigation/back'
import { navigationRef } from '@/ui/navigation/moves'
import { isWorkHeld } from '@/ui/navigation/useLeaveGuard'
import { isSaying } from '@/ui/toasts'
import { touchesSoFar } from '@/ui/touches'

/** Whether something would be lost or never read if the app began anew: without a network, all that the pages show. */
async function isBusy() {
  const { isWriting } = await arriving(() => import('@/messaging'))
  // Tests, live classes, payments and uploads are held, and what a full device hasn't taken.
  if ((await isHeld()) || (await BgDownloadModule.isDownloadActive())) return true
  const isInUse = isDialogOpen() || isOverlaid() || isSaying()
  return isInUse || isReachable() === false || isWorkHeld() || isActing() || isWriting()
}

/** Long enough to hear of the network, and for what a link or a notification opens. */
const pause = 2000
/** After so long phones end apps, too: nobody expects to find the page again. */
const longAway = 30 * 60_000
/** So long a link or a notification may take to open its page. */
const patience = 15_000

let called = -Infinity
/** A link or a notification brings the user here. An iPhone says so before it tells that the app is back. */
export const noteCall = () => void (called = awakeNow())

/** So long after such an absence the page counts as not looked at yet: the network may come late. */
const untouched = 60_000
let returned = { at: -Infinity, touches: 0 }

const isFree = () =>
  (awakeNow() - returned.at < untouched && touchesSoFar() === returned.touches) ||
  (navigationRef.isReady() && !navigationRef.getRootState()?.index)

let timer: ReturnType<typeof setTimeout> | undefined
function look() {
  if (!hasNewZone() || !isFree()) return
  clearTimeout(timer)
  timer = setTimeout(async () => {
    if ((await isBusy()) || currentAppState() !== 'active' || awakeNow() - called < patience) return
    if (isFree()) startAnew()
  }, pause)
}

/**
 * A phone's engine keeps the time zone in which it began: after a journey all times would be wrong. The app begins anew
 * in the new one as soon as that costs its user nothing: when he comes back after a long time, else at the home.
 */
export function followZone(): () => void {
  let left: number | undefined
  const subscriptions = [
    observables.getPushNotificationObservable().subscribe(noteCall),
    observables.getAppStateObservable().subscribe((state) => {
      if (state !== 'active') return void (left ??= steadyNow())
      if (left !== undefined && steadyNow() - left > longAway)
        returned = { at: awakeNow(), touches: touchesSoFar() }
      left = undefined
      look()
    }),
    observables.getPageRouteObservable().subscribe(look),
  ]
  const stop = onReturn(look)
  return () => {
    stop()
    clearTimeout(timer)
    subscriptions.forEach((subscription) => subscription.unsubscribe())
  }
}
