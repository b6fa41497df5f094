import { useCallback, useEffect, useRef, useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { requestAndroidStoragePermissionGranted } from '@/core/kept/storagePermission'
import { openAppSettings } from '@/platform/openAddress'

/** A classroom's files can only be kept with the device's leave: asks for it, and again after a visit to the settings. */
export function useStorageAllowed() {
  const [allowed, setAllowed] = useState<boolean>()
  const wasSent = useRef(false)
  const ask = useCallback(
    () =>
      void requestAndroidStoragePermissionGranted().then(
        (granted) => setAllowed((already) => already || granted),
        () => setAllowed((already) => already ?? false),
      ),
    [],
  )
  useEffect(ask, [ask])
  useObservable(observables.getAppStateObservable, (state) => {
    if (state !== 'active' || !wasSent.current || allowed) return
    wasSent.current = false
    ask()
  })
  return {
    allowed,
    openSettings() {
      setAllowed(undefined)
      wasSent.current = true
      openAppSettings().catch(() => undefined)
    },
  }
}
