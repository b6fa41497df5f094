/** In a browser the page's own address is the link, as far as it has a part from "#". */
export function listenToLinks(heard: (url: string) => void): () => void {
  const tell = (change?: Event) => {
    const { host, hash } = window.location
    if (!hash.startsWith('#/')) return
    // An address comes back when the page that it has opened is closed.
    if (change && window.history.state?.isFollowed) return
    window.history.replaceState({ ...window.history.state, isFollowed: true }, '')
    heard(`${host}/${hash}`)
  }
  // The navigator would take a new address for a page that was left, and close all others.
  const hide = (step: PopStateEvent) => {
    if (!step.state && window.location.hash.startsWith('#/')) step.stopImmediatePropagation()
  }
  tell()
  window.addEventListener('popstate', hide, { capture: true })
  window.addEventListener('hashchange', tell)
  return () => {
    window.removeEventListener('popstate', hide, { capture: true })
    window.removeEventListener('hashchange', tell)
  }
}
