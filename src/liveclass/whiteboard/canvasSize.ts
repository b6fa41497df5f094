const shape = 16 / 9
/** What the bars above and below take in landscape. */
const bars = 120
/** The tools take 88. The canvas stands in the middle of the rest, so the participants' 74 count twice. */
const sides = 236

/** How large the canvas is on this screen; everybody's has the same shape. */
export function canvasSize(screen: { width: number; height: number }): { width: number; height: number } {
  if (screen.width < screen.height) {
    const width = Math.round(screen.width)
    return { width, height: Math.round(width / shape) }
  }
  const height = Math.round(Math.min(screen.height - bars, (screen.width - sides) / shape))
  return { width: Math.round(height * shape), height }
}
