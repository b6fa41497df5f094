/** In a browser the page's own address is the link, as far as it has a part from "#". */
export function listenToLinks(heard: (url: string) => void): () => void {
  const tell = () => {
    const { host, hash } = window.location
    if (hash.startsWith('#/')) heard(`${host}/${hash}`)
  }
  tell()
  window.addEventListener('hashchange', tell)
  return () => window.removeEventListener('hashchange', tell)
}
