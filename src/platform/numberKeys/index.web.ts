/**
 * Listens on the whole window for keys and pastes, and passes on those that aren't meant for a
 * field. The returned function removes both listeners.
 */
const isField = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches('input, textarea, [contenteditable]')

/** The digits that are typed or pasted outside of all fields, and "Backspace". */
export function listenToNumberKeys(typed: (text: string) => void): () => void {
  const onKey = (event: KeyboardEvent) => {
    // Shortcuts such as Ctrl+1 are no input.
    if (isField(event.target) || event.ctrlKey || event.metaKey || event.altKey) return
    if (/^\d$|^Backspace$/.test(event.key)) typed(event.key)
  }
  const onPaste = (event: ClipboardEvent) => {
    // The pasted text arrives whole, other characters included.
    if (!isField(event.target)) typed(event.clipboardData?.getData('text') ?? '')
  }
  window.addEventListener('keydown', onKey)
  window.addEventListener('paste', onPaste)
  return () => {
    window.removeEventListener('keydown', onKey)
    window.removeEventListener('paste', onPaste)
  }
}
