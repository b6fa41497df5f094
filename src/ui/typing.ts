import { createContext } from 'react'

/** Told by each field that something is typed in it. */
export const TypingContext = createContext<(() => void) | undefined>(undefined)
