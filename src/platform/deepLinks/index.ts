import * as Linking from 'expo-linking'

/** The link that started the app, then each one that arrives while it runs. */
export function listenToLinks(heard: (url: string) => void): () => void {
  void Linking.getInitialURL().then((url) => url && heard(url))
  const subscription = Linking.addEventListener('url', ({ url }) => heard(url))
  return () => subscription.remove()
}
