import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import {
  getLearningPathAssessmentQuestions,
  getNextVideoInLearningPathApi,
  updateLearningPathVideoWatchDurationApi,
} from '@/api/learningPaths'
import { isVideo } from '@/learningPath/modules'
import { changeRecord } from '@/core/kept/cache'
import { saysOk } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { useLoad } from '@/ui/data/useLoad'
import {
  getLearningPathContentsAsList,
  isWatched,
  positionOf,
  withItem,
  type ContentEntry,
} from '@/learningPath/contents'
import { inTurn } from './inTurn'
import { isMoved, isReady, isSameItem, nextOf, startOf, type PathState } from './pathState'
import type { ReportKind } from './watchReports'

type Item = LearningPathItemRecord

/** Asks for what the services keep back until an item's turn has come. */
async function prepare(course: Id, { learningPath, lpItem }: ContentEntry): Promise<Partial<Item>> {
  return isVideo(lpItem)
    ? { file: await getNextVideoInLearningPathApi(course, learningPath.id, lpItem.id) }
    : { questions: await getLearningPathAssessmentQuestions(course, learningPath.id, lpItem.id) }
}

/** A student's way through a recorded course: what is in the player, and what follows it. */
export function useLearningPath(course: CourseRecord) {
  const { learningPath, certificateID } = course
  const list = useMemo(() => getLearningPathContentsAsList(learningPath), [learningPath])
  const [state, setState] = useState<PathState>(() => ({
    ...startOf(list, !!certificateID),
    isPlaying: false,
  }))
  const entry = list[positionOf(list, state.id)]
  const isLocked = !!entry && !isReady(entry.lpItem) && !entry.learningPath.paid
  const restart = () => setState((now) => ({ ...now, ...startOf(list, !!certificateID) }))

  const [former, setFormer] = useState(list)
  if (former !== list) {
    setFormer(list)
    if (isMoved(former, list, state.id)) restart()
  }

  const isWaiting = !!entry && !isLocked && !isReady(entry.lpItem)
  const preparing = useLoad(
    ['learningPathItem', course.id, entry?.learningPath.id, entry?.lpItem.id],
    () => prepare(course.id, entry!),
    { when: isWaiting, fresh: true },
  )
  const content: Item | undefined =
    entry && !isLocked ? (isWaiting ? { ...entry.lpItem, ...preparing.data } : entry.lpItem) : undefined

  // The lists on the page mark what is shown.
  const currentId = content?.id
  const publish = useEffectEvent(() =>
    observables.triggerCurrentLearningPathContentObservable(content ?? { id: '' }),
  )
  useEffect(() => publish(), [currentId])

  const keep = (id: Id, part: Partial<Item>) =>
    changeRecord('course', course.id, (old) => ({
      ...old,
      learningPath: old.learningPath && withItem(old.learningPath, id, (item) => ({ ...item, ...part })),
    }))
  /** Unless the student has chosen something else meanwhile. */
  const goToNextContent = (from: Id) => setState((now) => (isSameItem(now, from) ? nextOf(list, now) : now))

  useObservable(observables.getLearningPathAssessmentParticipatedObservable, ({ id, result }) => {
    keep(id, { result })
    goToNextContent(id)
  })

  // A minute that arrives after the end would make a watched film unwatched again.
  const [report] = useState(inTurn)
  async function updateVideoDuration(kind: ReportKind, seconds: number) {
    if (!entry) return
    const { id } = entry.lpItem
    if (!isWatched(entry.lpItem)) {
      const reply = await report(() =>
        updateLearningPathVideoWatchDurationApi(course.id, entry.learningPath.id, id, seconds),
      ).catch(() => undefined)
      if (!saysOk(reply, 'Watch duration updated')) return
      keep(id, { watchDuration: seconds })
    }
    if (kind === 'onEnd') goToNextContent(id)
  }

  return {
    list,
    content,
    module: entry?.learningPath,
    isLocked,
    isPlaying: state.isPlaying,
    isComplete: state.isComplete,
    /** The item can't be shown yet; and why it may never be. */
    isPreparing: isWaiting && !preparing.data,
    failed: isWaiting ? preparing.failed : undefined,
    retry: preparing.reload,
    restart,
    play: () => setState((now) => ({ ...now, isPlaying: true })),
    watchAgain: () => setState((now) => ({ ...now, isComplete: false })),
    onItemPressed: ({ id }: Item) => setState({ id, isPlaying: true, isComplete: false }),
    skip: () => entry && goToNextContent(entry.lpItem.id),
    updateVideoDuration: (kind: ReportKind, seconds: number) => void updateVideoDuration(kind, seconds),
  }
}

export type LearningPath = ReturnType<typeof useLearningPath>
