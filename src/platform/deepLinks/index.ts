import * as Linking from 'expo-linking'

/** The link that started the app, then each one that arrives while it runs. */
export function listenToLinks(heard: (url: string) => void): () => void {
  const tell = (url: string) => {
    // The device would hand it out again when the app begins anew in the same process.
    Linking.clearInitialURL()
    heard(url)
  }
  const first = Linking.getLinkingURL()
  if (first) tell(first)
  const subscription = Linking.addEventListener('url', ({ url }) => tell(url))
  return () => subscription.remove()
}
