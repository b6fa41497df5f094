export function hideKeyboard() {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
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
