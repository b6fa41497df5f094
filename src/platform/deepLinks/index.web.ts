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
  tell()
  window.addEventListener('hashchange', tell)
  return () => window.removeEventListener('hashchange', tell)
}
