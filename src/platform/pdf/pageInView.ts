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
