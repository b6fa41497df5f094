import { getClassroomByIDApi } from '@/api/classrooms'
import { getCourseById } from '@/api/courses'
import { pageOf } from '@/core/user/access'
import { readRecord } from '@/core/kept/cache'
import { CourseRole } from '@/core/common/enums'
import { somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { sessionNumber } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import type { Id } from '@/records/common'
import { goTo, navigationRef, push } from '@/ui/navigation/moves'

/** What a visitor was looking at before signing in. */
export interface Wanted {
  id?: Id
  /** "classroom", or a course. */
  kind?: string
  targetPage?: string
  /** After a sign-up, a classroom that can't be read says nothing. */
  isNew?: boolean
}

/** Resolves when the pages of a signed-in user stand; ask before the session starts. */
export const signedInPages = () =>
  new Promise<void>((resolve) => {
    const subscription = observables.getNavigationContainerLoadedObservable().subscribe(() => {
      subscription.unsubscribe()
      resolve()
    })
  })

const inFront = () => (navigationRef.isReady() ? navigationRef.getRootState()?.routes.at(-1)?.key : undefined)

/** Opens it over the home, unless the user has gone on from there. The page that signed in has gone, so the container's own handle moves. */
export async function openWanted({ id, kind, targetPage, isNew }: Wanted) {
  if (id === undefined || id === '') return
  const session = sessionNumber
  const home = inFront()
  const isLate = () => session !== sessionNumber || home !== inFront()
  try {
    if (kind === 'classroom') {
      const classroom = await readRecord('classroom', id, getClassroomByIDApi)
      if (isLate()) return
      push(navigationRef, pageOf(classroom), { classroom: classroom.id })
    } else {
      const course = await readRecord('course', id, getCourseById)
      if (isLate()) return
      if (course.role === CourseRole.GUEST)
        push(navigationRef, 'CourseInfo', { course: course.id, targetPage })
      else goTo(navigationRef, 'Course', { course: course.id })
    }
  } catch {
    if (kind === 'classroom' && !isNew && session === sessionNumber) showFailure(somethingWrong)
  }
}
