import { loadAssessmentsApi } from '@/api/assessments'
import { findInList } from '@/assessments/lists/findInList'
import type { QuestionRecord } from '@/records/assessment'
import type { Id } from '@/records/common'

/** What the service has of a draft. */
export const storedQuestions = async (classroom: Id, draft: Id): Promise<readonly QuestionRecord[]> =>
  (await findInList(draft, (...page) => loadAssessmentsApi(classroom, ...page, 'draft')))?.questions ?? []
