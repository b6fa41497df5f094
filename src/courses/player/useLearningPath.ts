import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { getLearningPathAssessmentQuestions, getNextVideoInLearningPathApi } from '@/api/learningPaths'
import { isVideo } from '@/learningPath/modules'
import { getCourse } from '@/core/kept/cache'
import { LearningPathType } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import type { ApiErrorRecord, Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { useLoad } from '@/ui/data/useLoad'
import {
  getLearningPathContentsAsList,
  isWatched,
  positionOf,
  type ContentEntry,
} from '@/learningPath/contents'
import { inTurn } from './inTurn'
import { isGone, isReady, isSameItem, nextOf, startOf, type PathState } from './pathState'
import { keepItem, progressTeller, watchEnds, type Watched } from './watchEnds'
import type { ReportKind } from './watchReports'

type Item = LearningPathItemRecord

/** Asks for what the services keep back until an item's turn has come. */
async function prepare(course: Id, { learningPath, lpItem }: ContentEntry): Promise<Partial<Item>> {
  if (!isVideo(lpItem))
    return { questions: await getLearningPathAssessmentQuestions(course, learningPath.id, lpItem.id) }
  const file = await getNextVideoInLearningPathApi(course, learningPath.id, lpItem.id)
  if (!file?.originalFile) throw {} satisfies ApiErrorRecord
  return { file }
}

/** The tree with films that were watched to their end, also where the services don't know it yet. */
const withEnds = (item: Item, ends: readonly Id[]): Item =>
  item.contents
    ? { ...item, contents: item.contents.map((one) => withEnds(one, ends)) }
    : ends.includes(item.id)
      ? { ...item, watchDuration: item.duration }
      : item

/** Milliseconds after which nobody waits any more for the services to confirm the end of a film. */
const patience = 3000

/** A student's way through a recorded course: what is in the player, and what follows it. */
export function useLearningPath(course: CourseRecord, reload: () => void) {
  const { certificateID } = course
  const [ends, setEnds] = useState(() =>
    getLearningPathContentsAsList(course.learningPath)
      .map(({ lpItem }) => lpItem.id)
      .filter((id) => watchEnds.waiting(id)),
  )
  const learningPath = useMemo(
    () => (ends.length && course.learningPath ? withEnds(course.learningPath, ends) : course.learningPath),
    [course.learningPath, ends],
  )
  const list = useMemo(() => getLearningPathContentsAsList(learningPath), [learningPath])
  const [state, setState] = useState<PathState>(() => ({
    ...startOf(list, !!certificateID),
    isPlaying: false,
  }))
  const entry = list[positionOf(list, state.id)]
  const isLocked =
    !!entry &&
    !isReady(entry.lpItem) &&
    !entry.learningPath.paid &&
    !(isVideo(entry.lpItem) && entry.lpItem.free)
  const restart = () => setState((now) => ({ ...now, ...startOf(list, !!certificateID) }))

  if (isGone(list, state.id)) restart()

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

  /** Unless the student has chosen something else meanwhile. */
  function goToNextContent(from: Id, isNew: boolean) {
    const newest = getLearningPathContentsAsList(
      withEnds(getCourse(course.id)?.learningPath ?? { id: '' }, ends),
    )
    // Only the services know whether there is a certificate now.
    if (nextOf(newest, { ...state, id: from }, isNew).isComplete) reload()
    setState((now) => (isSameItem(now, from) ? nextOf(newest, now, isNew) : now))
  }

  useObservable(observables.getLearningPathAssessmentParticipatedObservable, ({ id, result }) => {
    keepItem(course.id, id, { result })
    goToNextContent(id, true)
  })

  // A minute that arrives after the end would make a watched film unwatched again.
  const [report] = useState(inTurn)
  const [tellProgress] = useState(progressTeller)
  async function updateVideoDuration(kind: ReportKind, seconds: number) {
    if (!entry) return
    const { lpItem, learningPath: module } = entry
    const watched = { course: course.id, module: module.id, film: lpItem.id, seconds }
    if (kind === 'onEnd') {
      const isNew = !isWatched(lpItem)
      if (!isNew || (await finish(watched))) goToNextContent(lpItem.id, isNew)
    } else if (seconds > Number(lpItem.watchDuration ?? 0)) {
      // Who looks at the beginning again has still seen the rest.
      await report(() => tellProgress(watched)).catch(() => undefined)
    }
  }

  /** False where the services refuse it. Without an answer the student goes on, and it is sent until there is one. */
  async function finish(watched: Watched): Promise<boolean> {
    const { film } = watched
    await watchEnds.keep(film, watched)
    const told = report(() => Promise.resolve())
      .then(() => watchEnds.post(film, watched))
      .catch(() => false)
    const isTold = await Promise.race([
      told,
      new Promise<undefined>((resolve) => setTimeout(resolve, patience, undefined)),
    ])
    if (isTold !== undefined) return isTold
    setEnds((now) => [...now, film])
    void told.then((isKept) => (isKept ? reload() : setEnds((now) => now.filter((id) => id !== film))))
    return true
  }

  return {
    list,
    contents: learningPath?.contents ?? [],
    content,
    module: entry?.learningPath,
    isLocked,
    isPlaying: state.isPlaying,
    /** An uploaded film fills the player, or is about to. */
    playsFilm: state.isPlaying && !state.isComplete && content?.type === LearningPathType.VIDEO,
    isComplete: state.isComplete,
    /** The item can't be shown yet; and why it may never be. */
    isPreparing: isWaiting && !preparing.data,
    failed: isWaiting ? preparing.failed : undefined,
    /** Free films have the address that came with the course. */
    retry: isWaiting ? preparing.reload : reload,
    restart,
    play: () => setState((now) => ({ ...now, isPlaying: true })),
    watchAgain: () => setState((now) => ({ ...now, isComplete: false })),
    onItemPressed: ({ id }: Item) => setState({ id, isPlaying: true, isComplete: false }),
    skip: () => entry && goToNextContent(entry.lpItem.id, false),
    updateVideoDuration: (kind: ReportKind, seconds: number) => void updateVideoDuration(kind, seconds),
  }
}

export type LearningPath = ReturnType<typeof useLearningPath>
