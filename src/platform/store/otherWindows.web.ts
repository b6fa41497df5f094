/** Tells each key that another window of this browser has written or removed. */
export function onOtherWindow(heard: (key: string) => unknown): () => void {
  const listener = ({ key }: StorageEvent) => key && heard(key)
  window.addEventListener('storage', listener)
  return () => window.removeEventListener('storage', listener)
}

export const startAnew = () => window.location.reload()
