import { useState } from 'react'
import { getRecord, saveRecord, type Records } from '@/core/cache'
import { useObservable, type Held } from '@/core/hub'
import { sameId } from '@/core/ids'
import type { Id } from '@/records/common'
import { useLoad, type Load } from '@/ui/data/useLoad'

type Kind = 'department' | 'program'

interface Options<K extends Kind, E> {
  kind: K
  id: Id
  /** The hub on which rows hand over the record that they open, and the channel tells its changes. */
  hub(): Held<E | null>
  record(event: E): Records[K]
  load(): Promise<Records[K]>
  /** Loads it anyway: rows know less than the page shows. */
  always?: boolean
  gone(): void
}

/** The record of a page: as the row that opened it had it, then as it changes. */
export function useHandedOver<K extends Kind, E extends { delete?: boolean }>(
  options: Options<K, E>,
): Load<Records[K]> {
  const { kind, id, hub, record, load, always = false, gone } = options
  const [isHanded] = useState(() => {
    const held = hub().value
    return !!held && sameId(record(held).id, id)
  })
  useObservable(hub, (event) => {
    if (!event || !sameId(record(event).id, id)) return
    if (event.delete) gone()
    else saveRecord(kind, id, { ...getRecord(kind, id), ...record(event) })
  })
  return useLoad([kind, id], load, { when: always || !isHanded })
}
