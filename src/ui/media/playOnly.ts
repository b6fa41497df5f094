import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'

interface Bar {
  id: Id
  stop(): void
}

let last: Bar | undefined

/** One sound at a time: the bar that was started last stops. Two bars of the same file let each other be. */
export function playOnly(bar: Bar) {
  if (last && !sameId(last.id, bar.id)) last.stop()
  last = bar
}
