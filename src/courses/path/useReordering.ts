import { useState } from 'react'
import { changeLearningPathOrderApi } from '@/api/learningPaths'
import { withItem } from '@/learningPath/contents'
import { somethingWrong } from '@/core/services/failure'
import { sameId } from '@/core/common/ids'
import { inThisSession } from '@/core/user/session'
import { showFailure } from '@/core/common/toast'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { moved } from '@/learningPath/editing'

type Item = LearningPathItemRecord

/** Moves an item of the open module at once, and back where it was should the services refuse. One at a time. */
export function useReordering(
  courseId: Id,
  { id, contents = [] }: Item,
  isPublished: boolean,
  change: (edit: (root: Item) => Item) => void,
) {
  const [busy, setBusy] = useState(false)
  // What others add, change or move meanwhile stays.
  const put = (item: Item, to: number) =>
    change((root) =>
      withItem(root, id, (module) => {
        const now = module.contents ?? []
        const from = now.findIndex((one) => sameId(one.id, item.id))
        return from < 0 ? module : { ...module, contents: moved(now, from, to) }
      }),
    )
  const move = (from: number, to: number) => {
    const item = contents[from]!
    put(item, to)
    const undo = inThisSession(() => {
      showFailure(somethingWrong)
      put(item, from)
    })
    setBusy(true)
    void changeLearningPathOrderApi(courseId, id, item.id, to, isPublished)
      .catch(undo)
      .finally(() => setBusy(false))
  }
  return { busy, move }
}
