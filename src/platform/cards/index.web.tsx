import type { ReactElement } from 'react'

/** In a browser the page that takes the card loads the provider's own script. */
export const CardProvider = ({ children }: { publishableKey: string; children: ReactElement }) => children
