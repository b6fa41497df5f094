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

/** Done or skipped: what follows, finished or not. After the last item the course is complete. */
export function nextOf(list: List, state: PathState): PathState {
  const next = list[positionOf(list, state.id) + 1]?.lpItem
  if (!list.length) return state
  if (!next) return { id: list[0]!.lpItem.id, isPlaying: false, isComplete: true }
  return { id: next.id, isPlaying: state.isPlaying || isVideo(next), isComplete: false }
}

/** Whether a change of the course has taken an item away or moved it. */
export function isMoved(before: List, after: List, id: Id | undefined): boolean {
  const at = positionOf(before, id)
  return at < 0 || at !== positionOf(after, id)
}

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
