import { changeLearningPathOrderApi } from '@/api/learningPaths'
import { withItem } from '@/learningPath/contents'
import { somethingWrong } from '@/core/services/failure'
import { inThisSession } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { moved } from '@/learningPath/editing'

type Item = LearningPathItemRecord

/** Moves an item of the open module at once, and back where it was should the services refuse. */
export function useReordering(
  courseId: Id,
  { id, contents = [] }: Item,
  isPublished: boolean,
  change: (edit: (root: Item) => Item) => void,
) {
  const put = (order: readonly Item[]) =>
    change((root) =>
      withItem(root, id, (module) => {
        // What was added or changed meanwhile stays.
        const place = new Map(order.map((item, at) => [String(item.id), at]))
        const at = (item: Item) => place.get(String(item.id)) ?? order.length
        return { ...module, contents: (module.contents ?? []).toSorted((a, b) => at(a) - at(b)) }
      }),
    )
  return (from: number, to: number) => {
    put(moved(contents, from, to))
    const undo = inThisSession(() => {
      showFailure(somethingWrong)
      put(contents)
    })
    changeLearningPathOrderApi(courseId, id, contents[from]!.id, to, isPublished).catch(undo)
  }
}
