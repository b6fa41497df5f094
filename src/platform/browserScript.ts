const loading = new Map<string, Promise<void>>()

/** Loads an outside service's own script into the page, once; one that couldn't be had is asked for again. */
export function loadScript(address: string): Promise<void> {
  const held = loading.get(address)
  if (held) return held
  const loaded = new Promise<void>((resolve, reject) => {
    const script = document.createElement('script')
    script.src = address
    script.onload = () => resolve()
    script.onerror = () => {
      loading.delete(address)
      script.remove()
      reject(new Error('Network request failed'))
    }
    document.head.append(script)
  })
  loading.set(address, loaded)
  return loaded
}
