import { sameId } from '@/core/common/ids'
import { told } from '@/core/services/told'
import type { Id } from '@/records/common'

type Change<T> = (edit: (rows: readonly T[]) => T[]) => void

/** Takes a row out of a list at once, and puts it back in its place when the server keeps it. */
export async function removeRow<T extends { id: Id }>(
  change: Change<T>,
  row: T,
  remove: (id: Id) => Promise<unknown>,
  reload: () => void,
) {
  let place = 0
  const takeOut = () =>
    change((rows) => {
      place = rows.findIndex(({ id }) => sameId(id, row.id))
      return rows.filter(({ id }) => !sameId(id, row.id))
    })
  takeOut()
  // The list may have been loaded meanwhile, with the row still in it.
  if (await told(remove(row.id))) return takeOut()
  change((rows) =>
    rows.some(({ id }) => sameId(id, row.id))
      ? [...rows]
      : [...rows.slice(0, place), row, ...rows.slice(place)],
  )
  // It may be gone all the same.
  reload()
}
