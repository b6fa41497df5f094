/** In a browser the page's own address is the link, as far as it has a part from "#". */
export function listenToLinks(heard: (url: string) => void): () => void {
  const link = () => {
    const { host, hash } = window.location
    return hash.startsWith('#/') ? `${host}/${hash}` : undefined
  }
  /** A typed address, while the step to it is taken back. */
  let typed: string | undefined
  // The navigator doesn't know that step: there it would close all pages, also on the way back.
  const hide = (step: PopStateEvent) => {
    if (typed || (!step.state && link())) step.stopImmediatePropagation()
  }
  const change = () => {
    const url = typed
    typed = url || window.history.state ? undefined : link()
    if (url) heard(url)
    else if (typed) window.history.back()
  }
  const first = link()
  if (first) heard(first)
  window.addEventListener('popstate', hide, { capture: true })
  window.addEventListener('hashchange', change)
  return () => {
    window.removeEventListener('popstate', hide, { capture: true })
    window.removeEventListener('hashchange', change)
  }
}
