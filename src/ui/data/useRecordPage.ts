import { useCallback } from 'react'
import { useRecord, type Records } from '@/core/kept/cache'
import type { Id } from '@/records/common'
import { useMoves } from '@/ui/navigation/useMoves'
import { useLoad, type Load, type LoadOptions } from './useLoad'

type Kind = 'classroom' | 'course' | 'department' | 'program' | 'clgClassroom'
export interface RecordPage<K extends Kind> {
  record: Records[K] | undefined
  load: Load<Records[K]>
  leave(): void
}

/** The record that a page was handed, as it now stands. */
export const useHandedRecord = <K extends Kind>(kind: K, handed: Records[K]): Records[K] =>
  useRecord(kind, handed.id) ?? handed

/**
 * The record that a page is about: what is known of it at first, then the newest. `load.failed` says why there is
 * none.
 */
export function useRecordPage<K extends Kind>(
  kind: K,
  id: Id | undefined,
  load: (id: Id) => Promise<Records[K]>,
  options: LoadOptions = {},
): RecordPage<K> {
  const moves = useMoves()
  const leave = useCallback(() => moves.close(), [moves])
  const loaded = useLoad([kind, id], () => load(id!), {
    ...options,
    when: id !== undefined && options.when !== false,
  })
  return { record: loaded.data ?? undefined, load: loaded, leave }
}
