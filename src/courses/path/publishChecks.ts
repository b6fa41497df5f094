import { isAssessment } from '@/learningPath/contents'
import {
  isModule,
  isModuleWise,
  isPublished,
  isVideo,
  moduleFeeTree,
  modulesOf,
} from '@/learningPath/modules'
import { currencyCode } from '@/core/user/session'
import { sameId } from '@/core/common/ids'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord, ModuleFeeTreeRecord } from '@/records/learningPath'
import { getUnpublishedModulesCount } from '@/learningPath/editing'

type Item = LearningPathItemRecord

/** An assessment with its place, so that somebody finds it. */
export interface AssessmentPlaceRecord {
  lpName: string
  assessment: Item
  /** Counted from 1. */
  lpPosition: number
  lpId: Id
}

/** A film without a file, or a module without films and modules: the first in the order of the tree. */
export function missingVideo({ contents = [] }: Item): 'file' | 'video' | undefined {
  for (const item of contents) {
    if (isVideo(item) && !item.file?.originalFile) return 'file'
    const inner = isModule(item) && missingVideo(item)
    if (inner) return inner
  }
  return contents.some((item) => isVideo(item) || isModule(item)) ? undefined : 'video'
}

export const lacksQuestions = ({ contents = [] }: Item): boolean =>
  !contents.length ||
  contents.some((item) =>
    isModule(item) ? lacksQuestions(item) : isAssessment(item) && !item.questions?.length,
  )

export const getAllAssessmentsFromLearningPath = ({
  id,
  name,
  contents = [],
}: Item): AssessmentPlaceRecord[] =>
  contents.flatMap((item, at) =>
    isModule(item)
      ? getAllAssessmentsFromLearningPath(item)
      : isAssessment(item)
        ? [{ lpName: name || 'home', assessment: item, lpPosition: at + 1, lpId: id }]
        : [],
  )

/** Nobody can hear or see all files of an assessment in less time than they play. */
export const firstTooShort = (node: Item): AssessmentPlaceRecord | undefined =>
  getAllAssessmentsFromLearningPath(node).find(
    ({ assessment }) =>
      assessmentFunctions.getTotalFileDuration(assessment) > Number(assessment.duration ?? 0),
  )

/** Modules that are sold one by one need a price before they are published. */
export function needsFees(course: CourseRecord, shown: Item, isFromContentsPage: boolean, isRoot: boolean) {
  if (!isModuleWise(course)) return false
  if (!isFromContentsPage) return true
  return (!isRoot && !isPublished(shown)) || getUnpublishedModulesCount(shown.contents ?? []) > 0
}

/** Which modules get a price on the way: all of a draft, and of a published course those with something new. */
export function feeTree(root: Item, shown: Item, isFromContentsPage: boolean) {
  const isShown = ({ id }: Item) => sameId(id, shown.id)
  const isNew = (module: Item) => !!module.unPublished || modulesOf(module).some((inner) => inner.unPublished)
  const isOnTheWay = (module: Item, parent: Item) =>
    isShown(root) || isShown(module) || isShown(parent) || modulesOf(module).some(isShown)
  return moduleFeeTree(root, currencyCode, {
    shows: (module, parent) => !isFromContentsPage || (isNew(module) && isOnTheWay(module, parent)),
    keepsRegions: isFromContentsPage,
    inOneCurrency: true,
  })
}

/** A module that holds others costs what those cost. */
export const lacksPrice = ({ price, lPids }: ModuleFeeTreeRecord): boolean =>
  lPids.length ? lPids.some(lacksPrice) : !Number(price)
