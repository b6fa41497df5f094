interface Span {
  top: number
  height: number
}

/** The page that shows most of itself, from 1; the one shown so far while no other shows more. */
export function pageInView(pages: readonly Span[], view: Span, current: number): number {
  const shares = pages.map(({ top, height }) => {
    const seen = Math.min(top + height, view.top + view.height) - Math.max(top, view.top)
    return seen / Math.min(height, view.height)
  })
  const most = Math.max(...shares)
  return shares[current - 1] === most ? current : shares.indexOf(most) + 1
}

/** The page at a height of the document, from 1, and how far down it that is, from 0 to 1. */
export function placeAt(pages: readonly Span[], height: number): { page: number; part: number } {
  const below = pages.findIndex(({ top }) => top > height)
  const at = Math.max(0, (below < 0 ? pages.length : below) - 1)
  const { top, height: size } = pages[at]!
  return { page: at + 1, part: Math.min(1, Math.max(0, (height - top) / size)) }
}
