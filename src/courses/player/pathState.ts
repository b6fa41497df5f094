import { isVideo } from '@/learningPath/modules'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { isDone, positionOf, type ContentEntry } from '@/learningPath/contents'

/** What stands in the player of a recorded course. */
export interface PathState {
  /** The item that is shown or about to be; none in an empty course. */
  id?: Id
  /** A video waits behind its picture until somebody has asked for one. */
  isPlaying: boolean
  /** The course has come to its end: what is shown next waits behind the notice. */
  isComplete: boolean
}

type List = readonly ContentEntry[]

/** The first thing that is still to be watched or taken, whether or not it has to be. */
export function startOf(list: List, hasCertificate: boolean): Omit<PathState, 'isPlaying'> {
  const next = list.find(({ lpItem }) => !isDone(lpItem))
  return { id: (next ?? list[0])?.lpItem.id, isComplete: !next && hasCertificate }
}

/**
 * Done or skipped: what follows, finished or not. After the last item comes what was left out before it; the course is
 * complete when nothing is left but assessments that nobody has to take. Who has just done the last thing that was open
 * doesn't have to see the rest again first.
 */
export function nextOf(list: List, state: PathState, isNew = false): PathState {
  if (!list.length) return state
  const isLeft = ({ lpItem }: ContentEntry) =>
    (isVideo(lpItem) || lpItem.mandatoryToAttend) && !isDone(lpItem) && !isSameItem(state, lpItem.id)
  const after = list.slice(positionOf(list, state.id) + 1)
  const left = list.find(isLeft)
  const isOver = isNew && !left && after.every(({ lpItem }) => isDone(lpItem))
  const next = isOver ? undefined : (after[0] ?? left)?.lpItem
  if (!next) return { id: list[0]!.lpItem.id, isPlaying: false, isComplete: true }
  return { id: next.id, isPlaying: state.isPlaying || isVideo(next), isComplete: false }
}

/** What is shown stays, wherever a change of the course has put it; only when it has gone is there a new start. */
export const isGone = (list: List, id: Id | undefined) => list.length > 0 && positionOf(list, id) < 0

/** What a student may be asked about on leaving: a course that was begun and not rated yet. */
export function hasStarted([first]: List): boolean {
  if (!first) return false
  const { result, watchDuration } = first.lpItem
  return isVideo(first.lpItem) ? Number(watchDuration ?? 0) > 0 : !!result
}

/** Whether an item can be shown as it is; the services keep back the address of a video and the questions. */
export const isReady = (item: LearningPathItemRecord) =>
  isVideo(item) ? !!item.file?.originalFile : !!item.questions?.length

export const isSameItem = (state: PathState, id: Id) => sameId(state.id, id)
