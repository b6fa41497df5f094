/** Tells each key that another window of this browser has written or removed. */
export function onOtherWindow(heard: (key: string) => unknown): () => void {
  const listener = ({ key }: StorageEvent) => key && heard(key)
  window.addEventListener('storage', listener)
  return () => window.removeEventListener('storage', listener)
}

const ask = (event: BeforeUnloadEvent) => event.preventDefault()

/** Whether the browser asks its user before it reloads or closes this window. */
export function askBeforeLeaving(asks: boolean) {
  if (asks) window.addEventListener('beforeunload', ask)
  else window.removeEventListener('beforeunload', ask)
}

/** Asks nobody: this window would go on for somebody who has signed out. */
export function startAnew() {
  askBeforeLeaving(false)
  window.location.reload()
}

const askIfTyped = (event: BeforeUnloadEvent) => {
  if ([...document.querySelectorAll('textarea')].some(({ value }) => value)) event.preventDefault()
}

/** The browser asks first where something that was typed would be lost: forms see to it, but not the fields of chats. */
export function startNewest() {
  window.addEventListener('beforeunload', askIfTyped)
  window.location.reload()
}
