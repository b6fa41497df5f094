import { closePage } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** Closes the pages of these names that lie on top, however many there are. */
export function leavePages(navigation: AppNavigation, names: readonly string[]) {
  const { routes } = navigation.getState()
  const below = routes.findLastIndex(({ name }) => !names.includes(name))
  const lowest = routes[Math.max(below, 0) + 1]
  if (lowest) closePage(navigation, lowest.key, true)
}
