/**
 * While something is held, a moving finger doesn't scroll the page, which would end the gesture. Some browsers only ask
 * those who have listened since before the touch. Returns what ends that.
 */
export function holdScroll(isHeld: () => boolean): () => void {
  const stop = (event: TouchEvent) => {
    if (isHeld() && event.cancelable) event.preventDefault()
  }
  window.addEventListener('touchmove', stop, { passive: false })
  return () => window.removeEventListener('touchmove', stop)
}
