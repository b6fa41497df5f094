import { perWorld, type World } from '../kernel/world'

export interface Stroke {
  path: { id: number } & Record<string, unknown>
  [more: string]: unknown
}

const boards = perWorld(() => new Map<number, Map<number, Stroke>>())

/** The strokes of a live class by their ids, in the order in which they were begun. */
export function boardOf(world: World, broadcast: number): Map<number, Stroke> {
  const all = boards(world)
  const board = all.get(broadcast) ?? new Map<number, Stroke>()
  all.set(broadcast, board)
  return board
}
