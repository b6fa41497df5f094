/**
 * Translates the page's visibility into the state names phones use, so callers can treat both
 * alike.
 */
export const currentAppState = (): string =>
  document.visibilityState === 'visible' ? 'active' : 'background'

export function listenToAppState(heard: (state: string) => void): () => void {
  const tell = () => heard(currentAppState())
  document.addEventListener('visibilitychange', tell)
  return () => document.removeEventListener('visibilitychange', tell)
}
