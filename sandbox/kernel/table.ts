import { refuse } from './refusal'
import { perWorld, type World } from './world'

export class Table<T extends { id: number }> extends Map<number, T> {
  add(row: T): T {
    this.set(row.id, row)
    return row
  }

  find(test: (row: T) => boolean): T | undefined {
    for (const row of this.values()) if (test(row)) return row
    return undefined
  }

  where(test: (row: T) => boolean): T[] {
    return [...this.values()].filter(test)
  }

  /** The record, or a 404 with this message. */
  need(id: number, missing: string): T {
    return this.get(id) ?? refuse(404, missing)
  }
}

/** A collection of records: `classrooms(world).get(id)`. The seed runs when an institution first needs it. */
export const table = <T extends { id: number }>(seed: (world: World) => Iterable<T> = () => []) =>
  perWorld((world) => {
    const rows = new Table<T>()
    for (const row of seed(world)) rows.add(row)
    return rows
  })
