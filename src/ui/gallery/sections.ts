import type { ReactNode } from 'react'

/** What the gallery of development builds shows, a page each. */
export const sections: Record<string, () => Promise<() => ReactNode>> = {
  pieces: () => import('./pieces').then((m) => m.Pieces),
  media: () => import('./media').then((m) => m.Media),
  files: () => import('./files').then((m) => m.Files),
}
