import type { Id } from '@/records/common'
import { sameId } from './ids'

type Row = { id: Id }

/** Brings what the services hold to what is chosen now. */
export async function bring(
  held: readonly Row[],
  chosen: readonly Row[],
  { add, remove }: { add(missing: Id[]): Promise<unknown>; remove(id: Id): Promise<unknown> },
) {
  const notIn = (rows: readonly Row[]) => (row: Row) => !rows.some(({ id }) => sameId(id, row.id))
  const missing = chosen.filter(notIn(held))
  if (missing.length) await add(missing.map(({ id }) => id))
  for (const { id } of held.filter(notIn(chosen))) await remove(id)
}
