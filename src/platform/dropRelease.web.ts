/** What a held press or a drag has done, the click at its end must not undo: it may land on something else. */
export function dropRelease(): void {
  const stop = (event: Event) => {
    event.stopPropagation()
    event.preventDefault()
  }
  window.addEventListener('click', stop, { capture: true, once: true })
  const begins = ['pointerdown', 'keydown'] as const
  const forget = (event: Event) => {
    // A key that is held goes on.
    if (event instanceof KeyboardEvent && event.repeat) return
    window.removeEventListener('click', stop, { capture: true })
    for (const begin of begins) window.removeEventListener(begin, forget, { capture: true })
  }
  for (const begin of begins) window.addEventListener(begin, forget, { capture: true })
}
