/** Tells each key that another window of this browser has written or removed. */
export function onOtherWindow(heard: (key: string) => unknown): () => void {
  const listener = ({ key }: StorageEvent) => key && heard(key)
  window.addEventListener('storage', listener)
  return () => window.removeEventListener('storage', listener)
}

export const startAnew = () => window.location.reload()

/** For when code can't be fetched: where the server holds a newer version, the files of this one are gone. */
export async function startNewest() {
  const reply = await fetch(window.location.href, { cache: 'no-store' }).catch(() => undefined)
  const page = reply?.ok && (await reply.text())
  const mine = [...document.querySelectorAll('script[defer][src]')]
  if (page && mine.some((script) => !page.includes(script.getAttribute('src')!))) startAnew()
}
