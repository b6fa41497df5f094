import { loadAssessmentsApi } from '@/api/assessments'
import { getDraftedCourseByIdApi } from '@/api/courseDrafts'
import { getCourseById } from '@/api/courses'
import { sameId } from '@/core/common/ids'
import type { QuestionRecord } from '@/records/assessment'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'

/** What the service has of a draft. Drafts come a list at a time, the newest first. */
export async function storedQuestions(classroom: Id, draft: Id): Promise<readonly QuestionRecord[]> {
  const drafts = await loadAssessmentsApi(classroom, 0, 100, 'draft')
  return drafts.body.find(({ id }) => sameId(id, draft))?.questions ?? []
}

const within = (item: LearningPathItemRecord, id: Id): LearningPathItemRecord | undefined =>
  sameId(item.id, id) ? item : item.contents?.map((one) => within(one, id)).find((found) => !!found)

/** What the service has of a module or an assessment of a recorded course. */
export async function storedItem(
  course: Id,
  isFromContentsPage: boolean | undefined,
  id: Id,
): Promise<LearningPathItemRecord | undefined> {
  const { learningPath } = await (isFromContentsPage
    ? getCourseById(course)
    : getDraftedCourseByIdApi(course))
  return learningPath && within(learningPath, id)
}
