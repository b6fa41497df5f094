/*
 * Ties each name in `NavigationRoutes` to a loader that imports the screen's module when called
 * and picks the component out of it by name.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { NavigationRoutes } from './params'

export const navigationRoutes = defineRoutes<NavigationRoutes>({
  Drawer: {
    load: () => import('./drawer/DrawerNavigationScreen').then((m) => m.DrawerNavigationScreen),
    header: 'hidden',
  },
  JoinCourse: { load: () => import('./join/JoinCourse').then((m) => m.JoinCourse) },
  SearchClassroom: {
    load: () => import('./search/SearchClassroom').then((m) => m.SearchClassroom),
    header: 'hidden',
  },
  PinnedSinglePageClassroom: {
    // Both pinned pages come from one module, which is evaluated once.
    load: () => import('./lists/PinnedPages').then((m) => m.PinnedSinglePageClassroom),
  },
  PinnedSinglePageCourse: { load: () => import('./lists/PinnedPages').then((m) => m.PinnedSinglePageCourse) },
  CoursesAndClassrooms: {
    load: () => import('./lists/CoursesAndClassrooms').then((m) => m.CoursesAndClassrooms),
    // Built from `userId` alone, so a different `isMyprofile` for the same user gives the same
    // identity.
    identity: ({ userId }) => String(userId),
  },
  Explore: {
    load: () => import('./explore/SuggestedCourses').then((m) => m.SuggestedCourses),
    title: 'Explore',
  },
})
