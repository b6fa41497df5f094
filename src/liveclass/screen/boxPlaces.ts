interface Size {
  width: number
  height: number
}
interface Edges {
  top: number
  bottom: number
  left: number
  right: number
}

export const box: Size = { width: 200, height: 113 }
const margin = 10
/** Leaves the lower edge of the pages in reach. */
const below = 20

const between = (range: number, first: number, last: number) => ({
  inputRange: [0, Math.max(range, 1)],
  outputRange: [first, Math.max(first, last)],
  extrapolate: 'clamp' as const,
})

/**
 * Where the small box can lie: how far it was dragged, mapped to places that keep it whole. `foot` is the height of
 * the tabs, the buttons or the text field along the page's lower edge, which it never covers.
 */
export const boxPlaces = (window: Size, { top, bottom, left, right }: Edges, foot = 0) => ({
  x: between(window.width - box.width, margin + left, window.width - box.width - margin - right),
  y: between(
    window.height - box.height,
    margin + top,
    window.height - box.height - Math.max(below + bottom, foot && foot + margin),
  ),
  /** What it hides of the page at most, there. */
  room: box.height + below,
  /** The lower left corner. */
  first: { x: margin, y: window.height - box.height - bottom },
})
