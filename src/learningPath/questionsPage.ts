import { sameId } from '@/core/common/ids'
import type { CourseRecord } from '@/records/course'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord

/** The module in which an item lies. */
export const moduleOf = (module: Item, id: Id): Item | undefined =>
  module.contents?.some((item) => sameId(item.id, id))
    ? module
    : module.contents?.map((item) => moduleOf(item, id)).find((found) => found !== undefined)

/** What the page with an assessment's questions needs; `isFromContentsPage`: the course is published. */
export const questionsPage = (
  { id, name, learningPath }: CourseRecord,
  assessment: Item,
  isFromContentsPage: boolean,
  root = learningPath,
) => ({
  assessment,
  isClassroomAssessment: false as const,
  courseId: id,
  courseName: name,
  learningPathId: root && moduleOf(root, assessment.id)?.id,
  isFromContentsPage,
})
