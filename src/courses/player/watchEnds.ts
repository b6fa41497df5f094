import { getCourseById } from '@/api/courses'
import { updateLearningPathVideoWatchDurationApi } from '@/api/learningPaths'
import { steadyNow } from '@/core/common/clock'
import { sameId } from '@/core/common/ids'
import { changeRecord, readRecord } from '@/core/kept/cache'
import { saysOk } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import { sessionNumber } from '@/core/user/session'
import { getLearningPathContentsAsList, withItem } from '@/learningPath/contents'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'

export interface Watched {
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

/** A film that plays is told of each minute; after a longer pause it may have been watched elsewhere. */
const pause = 3 * 60_000

/** Tells how far a film has been played, unless the student has seen more of it on another device. */
export function progressTeller() {
  let last: { film: Id; at: number } | undefined
  return async (watched: Watched): Promise<void> => {
    const { course, film, seconds } = watched
    if (last?.film !== film || steadyNow() - last.at > pause) {
      const session = sessionNumber
      const now = await readRecord('course', course, getCourseById)
      if (session !== sessionNumber) return
      last = { film, at: steadyNow() }
      const known = getLearningPathContentsAsList(now.learningPath).find(({ lpItem }) =>
        sameId(lpItem.id, film),
      )
      if (Number(known?.lpItem.watchDuration ?? 0) >= seconds) return
    }
    last.at = steadyNow()
    await tellWatched(watched)
  }
}

/** Films that were watched to their end, by their ids: what follows stays locked until the services know. */
export const watchEnds = errand<Watched, boolean>('watchEnd', { send: tellWatched })
