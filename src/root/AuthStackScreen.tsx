import { useEffect } from 'react'
import { observables } from '@/core/hubs/observables'
import { isWeb } from '@/platform/os'
import { signedInRoutes, signedOutRoutes } from './routes'
import { stackOf } from './stack'

const Pages = stackOf(signedInRoutes, 'Drawer')

/** Everything that a signed-in user can open. */
export function AuthStackScreen() {
  // An effect of the parent runs after those of the pages, so they already listen.
  useEffect(() => observables.triggerNavigationContainerLoadedObservable(true), [])
  useEffect(() => {
    if (!isWeb) return
    // A browser couldn't fetch what a sign-out without a connection shows.
    const timer = setTimeout(() => void signedOutRoutes.StartPage.load().catch(() => undefined), 5000)
    return () => clearTimeout(timer)
  }, [])
  return <Pages />
}
