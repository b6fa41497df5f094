import { useEffect, useEffectEvent, useRef } from 'react'
import { getAppVersionApi } from '@/api/account'
import { useInstitution } from '@/core/user/me'
import { applicationId, appVersion } from '@/platform/appInfo'
import { currentAppState, listenToAppState } from '@/platform/appState'
import { openAddress } from '@/platform/openAddress'
import { isWeb, os } from '@/platform/os'
import { startAnew } from '@/platform/store/otherWindows'
import { confirm } from '@/ui/ask'
import { noWorkHeld } from '@/ui/navigation/useLeaveGuard'

/** The version's digits as one number, the way the server counts: "2.4.1" is 241. */
export const versionCode = (version: string): number => parseInt(version.replaceAll('.', ''), 10)

let asking = false

/** Asks the user to update when the store holds a newer app. */
export async function checkAppUpdates(iosPage?: string) {
  const newest = await getAppVersionApi().catch(() => null)
  if (!newest || asking || !(Number(newest.androidAppVersionCode) > versionCode(appVersion))) return
  asking = true
  // It has no other button, and takes the app away: a test that runs would end.
  await noWorkHeld()
  const update = await confirm({
    title: 'Important Update',
    text: newest.androidAppDescription,
    yes: 'Update Now',
    firm: true,
  }).finally(() => (asking = false))
  if (!update) return
  // A page that was loaded just now is the newest there is.
  if (isWeb) return performance.now() > 60_000 ? startAnew() : undefined
  const page = os === 'ios' ? iosPage : `market://details?id=${applicationId}`
  if (page) void openAddress(page).catch(() => undefined)
}

const away = ['inactive', 'background', 'unknown']

/** Checks now and at each return to the foreground. */
export function useUpdateCheck() {
  const previous = useRef('inactive')
  const { iosAppUrl } = useInstitution()
  const onState = useEffectEvent((next: string) => {
    if (away.includes(previous.current) && next === 'active')
      void checkAppUpdates(iosAppUrl as string | undefined)
    previous.current = next
  })
  useEffect(() => {
    onState(currentAppState())
    return listenToAppState((next) => onState(next))
  }, [])
}
