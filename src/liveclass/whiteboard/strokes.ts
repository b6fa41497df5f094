/*
 * Looks up, replaces and removes strokes by id without changing the list it is given. `put` and
 * `drop` take the news first and return a function from the old list to the new one.
 */
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { WhiteboardPathRecord } from '@/records/liveClass'

export type Stroke = WhiteboardPathRecord
export type Strokes = readonly Stroke[]

export const find = (strokes: Strokes, id: Id) => strokes.find(({ path }) => sameId(path.id, id))

/** A stroke that grows keeps its place among the others. */
export const put =
  (...news: Strokes) =>
  (old: Strokes): Strokes => [
    ...old.map((stroke) => find(news, stroke.path.id) ?? stroke),
    ...news.filter(({ path }) => !find(old, path.id)),
  ]

export const drop =
  (id: Id) =>
  (old: Strokes): Strokes =>
    old.filter(({ path }) => !sameId(path.id, id))
