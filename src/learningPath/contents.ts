import { isModule, isVideo } from './modules'
import { LearningPathType } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord

/** Something to watch or to take, with the module that holds it. */
export interface ContentEntry {
  learningPath: Item
  lpItem: Item
}

export const isAssessment = ({ type }: Item) => type === LearningPathType.ASSESSMENT

/** All that a course has to watch or to take, in its order. An unpublished module hides nothing: each item has its own flag. */
export const getLearningPathContentsAsList = (
  learningPath: Item | undefined,
  fits = (item: Item) => isVideo(item) || isAssessment(item),
): ContentEntry[] =>
  (learningPath?.contents ?? []).flatMap((lpItem) =>
    isModule(lpItem)
      ? getLearningPathContentsAsList(lpItem, fits)
      : !lpItem.unPublished && fits(lpItem)
        ? [{ learningPath: learningPath!, lpItem }]
        : [],
  )

export const positionOf = (list: readonly ContentEntry[], id: Id | undefined) =>
  id === undefined ? -1 : list.findIndex(({ lpItem }) => sameId(lpItem.id, id))

const wholeSeconds = (time: Item['duration']) => Math.floor(Number(time ?? 0))

/** Lengths have fractions, what is told of a film has none; and staff may put a shorter film in place of a longer one. */
export const isWatched = ({ watchDuration, duration }: Item) =>
  wholeSeconds(watchDuration) >= wholeSeconds(duration)

/** Where a player goes on; what was watched to its end starts anew. */
export const resumeAt = (item: Item) => (isWatched(item) ? 0 : Number(item.watchDuration ?? 0))

/** Watched or taken; a module is done with all that lies in it, and files never are. */
export const isDone = (item: Item): boolean =>
  isVideo(item) ? isWatched(item) : isAssessment(item) ? !!item.result : isModule(item) && isModuleDone(item)

const isModuleDone = ({ contents = [] }: Item): boolean =>
  contents.every(
    (item) => item.type === LearningPathType.RESOURCES || !isShownToStudents(item) || isDone(item),
  )

/** An unpublished module hides nothing that is published in it. */
export const isShownToStudents = (item: Item): boolean =>
  !item.unPublished || (isModule(item) && !!item.contents?.some(isShownToStudents))

/** Whether an item lies anywhere below a module. */
export const holds = ({ contents = [] }: Item, id: Id): boolean =>
  contents.some((item) => (isModule(item) ? holds(item, id) : sameId(item.id, id)))

/** The tree with one item changed; what lies elsewhere stays the same record. */
export function withItem(node: Item, id: Id, change: (item: Item) => Item): Item {
  if (sameId(node.id, id)) return change(node)
  if (!node.contents) return node
  const contents = node.contents.map((item) => withItem(item, id, change))
  return contents.some((item, at) => item !== node.contents![at]) ? { ...node, contents } : node
}
