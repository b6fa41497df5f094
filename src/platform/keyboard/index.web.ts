export function hideKeyboard() {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
}

/** Nothing can be typed or pressed beneath what covers the page; the browser's own keys stay. Returns what ends that. */
export function holdKeyboard(): () => void {
  const hold = (event: Event) => {
    if (event instanceof KeyboardEvent && (event.ctrlKey || event.metaKey || event.altKey)) return
    if (event instanceof KeyboardEvent && !/^(Tab|Enter| |Arrow.*)$/.test(event.key)) return
    event.preventDefault()
    event.stopPropagation()
  }
  const kinds = ['keydown', 'beforeinput']
  for (const kind of kinds) document.addEventListener(kind, hold, true)
  return () => {
    for (const kind of kinds) document.removeEventListener(kind, hold, true)
  }
}

/** A phone's browser lays its keyboard over the page and only makes the visible part smaller. */
export function listenToKeyboard(heard: (top: number | undefined) => void): () => void {
  const visible = window.visualViewport
  if (!visible) return () => undefined
  const tell = () => {
    const top = visible.offsetTop + visible.height
    const isKeyboard = visible.scale < 1.05 && window.innerHeight - top > 100
    heard(isKeyboard ? top : undefined)
  }
  visible.addEventListener('resize', tell)
  visible.addEventListener('scroll', tell)
  return () => {
    visible.removeEventListener('resize', tell)
    visible.removeEventListener('scroll', tell)
  }
}

export const revealField: (scroll: unknown, offset: number) => void = () =>
  document.activeElement?.scrollIntoView({ block: 'center', behavior: 'smooth' })
