export interface Span {
  y: number
  height: number
}

/** Where a row lands that is held `offset` away from its own place: beyond each whose middle its edge has passed. */
export function dropPlace(rows: readonly Span[], from: number, offset: number): number {
  const held = rows[from]!
  const [top, bottom] = [held.y + offset, held.y + held.height + offset]
  return rows.filter(({ y, height }, at) => at !== from && y + height / 2 < (at < from ? top : bottom)).length
}
