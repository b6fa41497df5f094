let touches = 0

/** How often somebody has typed or pressed anything: tells whether a page is still as it was left. */
export const touchesSoFar = () => touches
export const noteTouch = () => void touches++
