import { useEffect, useState, useSyncExternalStore } from 'react'

const layers: object[] = []
const listeners = new Set<() => void>()
const tell = () => listeners.forEach((changed) => changed())
const subscribe = (changed: () => void) => {
  listeners.add(changed)
  return () => void listeners.delete(changed)
}

/** Whether what draws this lies on top: nothing of a page can be seen over an open dialog. */
export function useIsOnTop(): boolean {
  const [layer] = useState(() => ({}))
  useEffect(() => {
    layers.push(layer)
    tell()
    return () => {
      layers.splice(layers.indexOf(layer), 1)
      tell()
    }
  }, [layer])
  const onTop = () => layers.at(-1) === layer
  return useSyncExternalStore(subscribe, onTop, onTop)
}
