import type { ReactElement } from 'react'

/** The system's own way to share the screen: `picker` has to be drawn somewhere, though nobody sees it. */
export interface ScreenBroadcast {
  picker: ReactElement
  /** The user starts or ends the sharing there. */
  show(): void
}
