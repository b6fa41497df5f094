import { useState } from 'react'
import { getRecord, saveRecord, type Records } from '@/core/kept/cache'
import { useObservable, type Observable } from '@/core/hubs/hub'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { useLoad, type Load } from '@/ui/data/useLoad'

type Kind = 'department' | 'program'

interface Options<K extends Kind, E> {
  kind: K
  id: Id
  hub(): Observable<E>
  record(event: E): Records[K]
  load(): Promise<Records[K]>
  /** Rows know less of it than its page shows, so it is loaded in any case. */
  always?: boolean
  gone(): void
}

/** The record of a page: first as the row that opened it saved it, then as it changes. */
export function useOpenedRecord<K extends Kind, E extends { delete?: boolean }>(
  options: Options<K, E>,
): Load<Records[K]> {
  const { kind, id, hub, record, load, always = false, gone } = options
  const [isKnown] = useState(() => !!getRecord(kind, id))
  useObservable(hub, (event) => {
    if (!sameId(record(event).id, id)) return
    if (event.delete) gone()
    else saveRecord(kind, id, { ...getRecord(kind, id), ...record(event) })
  })
  return useLoad([kind, id], load, { when: always || !isKnown })
}
