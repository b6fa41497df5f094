import { sameId } from '@/core/common/ids'
import type { Id, PagedListRecord } from '@/records/common'
import type { AssessmentRecord } from '@/records/work'

const size = 10

/** The services have no request for a single assessment. Most that are asked for are among the newest. */
export async function findInList(
  id: Id,
  load: (index: number, size: number) => Promise<PagedListRecord<AssessmentRecord>>,
): Promise<AssessmentRecord | undefined> {
  for (let index = 0; ; index++) {
    const { body, length } = await load(index, size)
    const found = body.find((one) => sameId(one.id, id))
    if (found || (index + 1) * size >= length) return found
  }
}
