import { sameId } from '@/core/common/ids'
import type { GeneralDetailsRecord } from '@/records/admission'

/** An address belongs to its student: one that was typed stays only for somebody who brings none. */
export function needsAnotherAddress(before?: GeneralDetailsRecord, next?: GeneralDetailsRecord): boolean {
  if (sameId(before?.user?.id, next?.user?.id)) return false
  return !!before?.user || !!next?.user?.address
}
