import { loadAssessmentsApi } from '@/api/assessments'
import { sameId } from '@/core/common/ids'
import type { QuestionRecord } from '@/records/assessment'
import type { Id } from '@/records/common'

/** What the service has of a draft. Drafts come a list at a time, the newest first. */
export async function storedQuestions(classroom: Id, draft: Id): Promise<readonly QuestionRecord[]> {
  const drafts = await loadAssessmentsApi(classroom, 0, 100, 'draft')
  return drafts.body.find(({ id }) => sameId(id, draft))?.questions ?? []
}
