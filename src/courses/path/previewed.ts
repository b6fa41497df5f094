import { isPublished } from '@/learningPath/modules'
import { sameId } from '@/core/common/ids'
import type { LearningPathItemRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord

/** What will be seen once `edited` is published: of a published course, nothing that is new elsewhere. */
export const canShowContents = (item: Item, edited: Item, isFromContentsPage: boolean): boolean =>
  !isFromContentsPage || isPublished(item) || liesIn(edited, item)

const liesIn = (node: Item, { id }: Item): boolean =>
  sameId(node.id, id) || (node.contents ?? []).some((item) => liesIn(item, { id }))
