/*
 * Maps each route name to the params it takes, with `undefined` where there are none.
 */
import type { Id } from '@/records/common'

export type NavigationRoutes = {
  Drawer: undefined
  JoinCourse: { classroomId?: Id } | undefined
  SearchClassroom: undefined
  PinnedSinglePageClassroom: undefined
  PinnedSinglePageCourse: undefined
  CoursesAndClassrooms: { userId: Id; isMyprofile: boolean }
  Explore: undefined
}
