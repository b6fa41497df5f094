const shape = 16 / 9
/** What the bars above and below take in landscape, and the tools with the participants beside it. */
const bars = 120
const sides = 200

/** How large the canvas is on this screen; everybody's has the same shape. */
export function canvasSize(screen: { width: number; height: number }): { width: number; height: number } {
  if (screen.width < screen.height) {
    const width = Math.round(screen.width)
    return { width, height: Math.round(width / shape) }
  }
  const height = Math.round(Math.min(screen.height - bars, (screen.width - sides) / shape))
  return { width: Math.round(height * shape), height }
}
