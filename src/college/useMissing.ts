import { useEffect, useEffectEvent } from 'react'
import type { ApiErrorRecord } from '@/records/common'

export const isMissing = ({ status }: ApiErrorRecord) => status === 404

/** `drop` tells that a record is gone: it was deleted while the channel was lost, and its pages have to close. */
export function useMissing(failed: ApiErrorRecord | undefined, drop: () => void) {
  const wasMissing = !!failed && isMissing(failed)
  const tell = useEffectEvent(drop)
  useEffect(() => {
    if (wasMissing) tell()
  }, [wasMissing])
}
