import { useCallback, useMemo } from 'react'
import { sameId } from '@/core/common/ids'
import { useObservable } from '@/core/hubs/hub'
import { useRecord, type Records } from '@/core/kept/cache'
import { changesOf, type Told } from '@/core/kept/changes'
import type { Id } from '@/records/common'
import { useMoves } from '@/ui/navigation/useMoves'
import { useLoad, type Load, type LoadOptions } from './useLoad'

type Kind = 'classroom' | 'course' | 'department' | 'program' | 'clgClassroom'
export interface RecordPage<K extends Kind> {
  record: Records[K] | undefined
  load: Load<Records[K]>
  leave(): void
}

/** Calls `leave` when the record is deleted, or its user loses it. */
export function useGone<K extends Kind>(kind: K, id: Id | undefined, leave: () => void) {
  useObservable<Told<Records[Kind]>>(changesOf[kind], ({ record, gone }) => {
    if (gone && id !== undefined && sameId(record.id, id)) leave()
  })
}

/** The record that a page was handed, as it now stands. The page closes when the record goes. */
export function useHandedRecord<K extends Kind>(kind: K, handed: Records[K]): Records[K] {
  const moves = useMoves()
  useGone(kind, handed.id, () => moves.close())
  const held = useRecord(kind, handed.id)
  return useMemo(() => ({ ...handed, ...held }), [handed, held])
}

/**
 * The record that a page is about: what is known of it at first, then the newest. `load.failed` says why there is
 * none. The page closes when the record goes.
 */
export function useRecordPage<K extends Kind>(
  kind: K,
  id: Id | undefined,
  load: (id: Id) => Promise<Records[K]>,
  options: LoadOptions = {},
): RecordPage<K> {
  const moves = useMoves()
  const leave = useCallback(() => moves.close(), [moves])
  useGone(kind, id, leave)
  const loaded = useLoad([kind, id], () => load(id!), {
    ...options,
    when: id !== undefined && options.when !== false,
  })
  return { record: loaded.data ?? undefined, load: loaded, leave }
}
