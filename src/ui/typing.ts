import { createContext } from 'react'

/** Told by each field that something is typed in it. */
export const TypingContext = createContext<(() => void) | undefined>(undefined)

/** What stands in the fields is being sent: what was typed now would be lost with its page. */
export const SendingContext = createContext(false)

/** Told by the busy buttons at the foot of a page that they have begun, and by the result that they have ended. */
export const FootContext = createContext<(() => () => void) | undefined>(undefined)
