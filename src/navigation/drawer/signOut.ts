import { endSession } from '@/core/user/session'
import { push } from '@/platform/push'

/** Ends the session on this device at once; the services learn of it as soon as they can be reached. */
export function onLogoutPress() {
  endSession()
  push.clearDelivered()
}
