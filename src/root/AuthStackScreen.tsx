import { useEffect } from 'react'
import { observables } from '@/core/hubs/observables'
import { isWeb } from '@/platform/os'
import { signedInRoutes, signedOutRoutes } from './routes'
import { stackOf } from './stack'

const Pages = stackOf(signedInRoutes, 'Drawer')

/** What a browser fetches once the first page stands, and when. */
const soon: [load: () => Promise<unknown>, wait: number][] = [
  // Most people go there next.
  [signedInRoutes.Classroom.load, 1500],
  [signedInRoutes.Course.load, 3000],
  // After a sign-out without a connection it couldn't be fetched.
  [signedOutRoutes.StartPage.load, 5000],
]

/** Everything that a signed-in user can open. */
export function AuthStackScreen() {
  // An effect of the parent runs after those of the pages, so they already listen.
  useEffect(() => observables.triggerNavigationContainerLoadedObservable(true), [])
  useEffect(() => {
    if (!isWeb) return
    const timers = soon.map(([load, wait]) => setTimeout(() => void load().catch(() => undefined), wait))
    return () => timers.forEach(clearTimeout)
  }, [])
  return <Pages />
}
