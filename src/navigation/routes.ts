import { defineRoutes, notBuilt, notBuiltBare } from '@/ui/navigation/routes'
import type { NavigationRoutes } from './params'

export const navigationRoutes = defineRoutes<NavigationRoutes>({
  Drawer: {
    load: () => import('./drawer/DrawerNavigationScreen').then((m) => m.DrawerNavigationScreen),
    header: 'hidden',
  },
  JoinCourse: notBuilt,
  SearchClassroom: notBuiltBare,
  PinnedSinglePageClassroom: notBuilt,
  PinnedSinglePageCourse: notBuilt,
  CoursesAndClassrooms: notBuilt,
  Explore: notBuilt,
})
