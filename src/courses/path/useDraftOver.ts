import { getCourseById } from '@/api/courses'
import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { isRefusal } from '@/core/services/failure'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import { isActing } from '@/ui/data/useAction'
import { navigationRef } from '@/ui/navigation/moves'

/** Where a draft is published, and where it is discarded. */
const endings = ['PreviewLearningPathContents', 'CreateCourse']

/** Runs when a draft is published or deleted. Who hasn't done that reads which of the two it was. */
export function useDraftOver(id: Id | undefined, over: () => void) {
  const { course: word } = useWords()
  useObservable(observables.getDraftedCourseObservable, ({ course, delete: gone }) => {
    if (!gone || id === undefined || !sameId(course.id, id)) return
    const isOwn = isActing() && endings.includes(navigationRef.getCurrentRoute()?.name ?? '')
    over()
    if (isOwn) return
    void getCourseById(id).then(
      () => showToast(`${word} is already published`),
      (error: unknown) => isRefusal(error) && showToast('Course not found'),
    )
  })
}
