import { updateLearningPathVideoWatchDurationApi } from '@/api/learningPaths'
import { changeRecord } from '@/core/kept/cache'
import { saysOk } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import { withItem } from '@/learningPath/contents'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'

interface Watched {
  course: Id
  module: Id
  film: Id
  seconds: number
}

export const keepItem = (course: Id, id: Id, part: Partial<LearningPathItemRecord>) =>
  changeRecord('course', course, (old) => ({
    ...old,
    learningPath: old.learningPath && withItem(old.learningPath, id, (item) => ({ ...item, ...part })),
  }))

export async function tellWatched({ course, module, film, seconds }: Watched): Promise<boolean> {
  const reply = await updateLearningPathVideoWatchDurationApi(course, module, film, seconds)
  const isKept = saysOk(reply, 'Watch duration updated')
  if (isKept) keepItem(course, film, { watchDuration: seconds })
  return isKept
}

/** Films that were watched to their end, by their ids: what follows stays locked until the services know. */
export const watchEnds = errand<Watched, boolean>('watchEnd', { send: tellWatched })
