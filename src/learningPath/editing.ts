import { withItem } from './contents'
import { moduleOf } from './questionsPage'
import { isModule, isModuleWise, isPublished, modulesOf } from './modules'
import { CourseRole } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord

/** Something was stored in a module, or taken out of it. */
export interface Change {
  content: Item
  learningPathId: Id
  delete?: boolean
}

/** The tree with a change in it: what is new comes last. */
export const changed = (root: Item, { content, learningPathId, delete: gone }: Change): Item =>
  withItem(root, learningPathId, (module) => {
    const before = module.contents ?? []
    const isKnown = before.some(({ id }) => sameId(id, content.id))
    const contents = gone
      ? before.filter(({ id }) => !sameId(id, content.id))
      : isKnown
        ? before.map((item) => (sameId(item.id, content.id) ? content : item))
        : [...before, content]
    return { ...module, contents }
  })

export const moved = <T>(items: readonly T[], from: number, to: number): T[] => {
  const rest = items.filter((_, at) => at !== from)
  return [...rest.slice(0, to), items[from]!, ...rest.slice(to)]
}

/** An item of a tree as it now stands. */
export const itemIn = (root: Item, id: Id): Item | undefined =>
  moduleOf(root, id)?.contents?.find((item) => sameId(item.id, id))

/** An item and all below it, seen by the students from now on. */
export const published = (item: Item): Item => ({
  ...item,
  unPublished: false,
  ...(item.contents && { contents: item.contents.map(published) }),
})

/** From the root down to a module; only the root where the others are gone. */
export function trailTo(root: Item, ids: readonly Id[]): Item[] {
  const [id, ...rest] = ids
  const next = modulesOf(root).find((module) => sameId(module.id, id))
  return next ? [root, ...trailTo(next, rest)] : [root]
}

/** How many items wait to be published; a module counts beside what it holds. */
export const getUnpublishedCount = (items: readonly Item[]): number =>
  items.reduce((sum, item) => sum + (isPublished(item) ? 0 : 1) + getUnpublishedCount(modulesIn(item)), 0)
const modulesIn = (item: Item) => (isModule(item) ? (item.contents ?? []) : [])

export const getUnpublishedModulesCount = (items: readonly Item[]): number =>
  items.filter(isModule).reduce((sum, item) => {
    return sum + (isPublished(item) ? 0 : 1) + getUnpublishedModulesCount(item.contents ?? [])
  }, 0)

export interface Place {
  course: CourseRecord
  /** From the root to the module that is open. */
  trail: readonly Item[]
  /** The course is published already. */
  isFromContentsPage: boolean
}

/** Modules lie at most two deep. Where they are sold one by one, a module holds either modules or lessons. */
export function canShowAddModule({ course, trail, isFromContentsPage }: Place): boolean {
  const { contents = [], price } = trail.at(-1)!
  if (trail.length > 2) return false
  if (!isModuleWise(course) || trail.length === 1) return true
  return contents.length ? contents.every(isModule) : !(isFromContentsPage && Number(price ?? 0) > 0)
}

/** The same for videos, files and assessments. */
export const canShowAddVideo = ({ course, trail }: Place): boolean =>
  !isModuleWise(course) || (trail.length > 1 && !modulesOf(trail.at(-1)!).length)

export const isDragDisabled = ({ course: { role }, trail, isFromContentsPage }: Place): boolean =>
  role === CourseRole.ANALYST ||
  (isFromContentsPage && role === CourseRole.COURSE_MANAGER && isPublished(trail.at(-1)!))

/** What lies in an unpublished module is published with it. */
export const canShowPublishChangesBtn = ({ trail }: Place): boolean =>
  getUnpublishedCount(trail.at(-1)!.contents ?? []) > 0 && (trail.length === 1 || isPublished(trail.at(-2)!))
