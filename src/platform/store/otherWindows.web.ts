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

/** For when code can't be fetched: where the server holds a newer version, the files of this one are gone. */
export async function startNewest() {
  const reply = await fetch(window.location.href, { cache: 'no-store' }).catch(() => undefined)
  const page = reply?.ok && (await reply.text())
  const mine = [...document.querySelectorAll('script[defer][src]')]
  if (page && mine.some((script) => !page.includes(script.getAttribute('src')!))) window.location.reload()
}
