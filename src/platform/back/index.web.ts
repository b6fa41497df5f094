/** Escape is the browser's back key. An open dialog swallows it before, as a native one swallows the back key. */
export function listenToBack(pressed: () => boolean): () => void {
  const onKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.defaultPrevented) pressed()
  }
  window.addEventListener('keyup', onKey)
  return () => window.removeEventListener('keyup', onKey)
}
