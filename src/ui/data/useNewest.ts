import { useState } from 'react'
import { loadedRecord, type Records } from '@/core/kept/cache'
import type { Id } from '@/records/common'
import { useLoad, type Load } from './useLoad'

/**
 * The record that a form begins with. What is held before its load has answered may be from the last visit: a form
 * would save it over what others have changed since.
 */
export function useNewest<K extends keyof Records>(
  kind: K,
  id: Id,
  load: (id: Id) => Promise<Records[K]>,
): Load<Records[K]> {
  const [record, hold] = useState(() => loadedRecord(kind, id))
  const loaded = useLoad([kind, id], () => load(id), { when: !record })
  if (!record && loaded.current && loaded.data) hold(loaded.data)
  return { ...loaded, data: record ?? (loaded.data === null ? null : undefined) }
}
