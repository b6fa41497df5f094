import { useEffect, useEffectEvent } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import {
  getPushNotificationData,
  setPushNotificationData,
  setUserInteractedNotificationID,
} from '@/core/user/session'
import { navigationRef } from '@/ui/navigation/moves'
import { managePushNotificationData } from './follow'

/**
 * Follows tapped notifications. The session keeps the last one until it can be followed, so it doesn't matter
 * whether the tap, the navigator or the home was first.
 */
export function usePushRouting(closeDrawer: () => void) {
  const follow = () => {
    const message = getPushNotificationData()
    if (!message || !navigationRef.isReady()) return
    setPushNotificationData(undefined)
    setUserInteractedNotificationID(undefined)
    closeDrawer()
    if (message.data?.type) managePushNotificationData(message.data)
  }
  useObservable(observables.getPushNotificationObservable, follow)
  useObservable(observables.getNavigationContainerLoadedObservable, follow)
  const onMount = useEffectEvent(follow)
  useEffect(() => onMount(), [])
}
