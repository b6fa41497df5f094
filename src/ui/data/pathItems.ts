import { getDraftedCourseByIdApi } from '@/api/courseDrafts'
import { getCourseById } from '@/api/courses'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord

const within = (item: Item, id: Id): Item | undefined =>
  sameId(item.id, id) ? item : item.contents?.map((one) => within(one, id)).find((found) => !!found)

/** What the service has of a module or an assessment of a recorded course. */
export async function storedItem(course: Id, isFromContentsPage: boolean | undefined, id: Id) {
  const { learningPath } = await (isFromContentsPage
    ? getCourseById(course)
    : getDraftedCourseByIdApi(course))
  return learningPath && within(learningPath, id)
}

/** Where something new in a module is looked for. */
export const newItem = (
  course: Id,
  isFromContentsPage: boolean | undefined,
  module: Id,
  isIt: (item: Item) => boolean,
) => ({
  list: async () => (await storedItem(course, isFromContentsPage, module))?.contents ?? [],
  find: (made: Item[]) => made.find(isIt),
})
