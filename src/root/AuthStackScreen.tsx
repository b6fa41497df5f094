import { useEffect } from 'react'
import { observables } from '@/core/hubs/observables'
import { signedInRoutes } from './routes'
import { stackOf } from './stack'

const Pages = stackOf(signedInRoutes, 'Drawer')

/** Everything that a signed-in user can open. */
export function AuthStackScreen() {
  // An effect of the parent runs after those of the pages, so they already listen.
  useEffect(() => observables.triggerNavigationContainerLoadedObservable(true), [])
  return <Pages />
}
