/** The points of a stroke, "12.5,40", as one smooth line; a touch without movement is a dot. */
export function strokePath(data: readonly string[]): string {
  const points = data
    .map((point) => point.split(',').map(Number))
    .filter((pair) => pair.every(Number.isFinite))
  const at = (place: number) => points.at(place)!.join(',')
  if (!points.length) return ''
  if (points.length === 1) return `M${at(0)}h0.01`
  // Through the middle between each two points, so that no corner shows.
  const curves = points.slice(1, -1).map(([x = 0, y = 0], before) => {
    const [nextX = 0, nextY = 0] = points[before + 2]!
    return `Q${x},${y} ${(x + nextX) / 2},${(y + nextY) / 2}`
  })
  return `M${at(0)}${curves.join('')}L${at(-1)}`
}
