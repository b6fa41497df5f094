import type { Id } from '@/records/common'
import { openInstead } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** After a purchase: its page and the one that led to it give way to the course. */
export function leaveForCourse(navigation: AppNavigation, key: string, course: Id) {
  const { routes } = navigation.getState()
  const at = routes.findIndex((route) => route.key === key)
  const from = Math.max(1, at - 1)
  const keys = routes.slice(from, at + 1).map((route) => route.key)
  openInstead(navigation, keys, 'Course', { course })
}
