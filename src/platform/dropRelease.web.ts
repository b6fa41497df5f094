/** What a held press or a drag has done, the click at its end must not undo: it may land on something else. */
export function dropRelease(): void {
  const stop = (event: Event) => {
    event.stopPropagation()
    event.preventDefault()
  }
  window.addEventListener('click', stop, { capture: true, once: true })
  const forget = () => window.removeEventListener('click', stop, { capture: true })
  window.addEventListener('pointerdown', forget, { capture: true, once: true })
}
