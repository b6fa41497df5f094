import { createContext } from 'react'

/** Told by each field that something is typed in it. */
export const TypingContext = createContext<(() => void) | undefined>(undefined)

/**
 * What stands in the fields is being sent: what was changed now would be lost with its page. On a page without fields
 * only "choices" rest.
 */
export const SendingContext = createContext<boolean | 'choices'>(false)

/** What a page hears from its fields, that there are some, and from its busy main button. Each call returns its end. */
export const FormContext = createContext<{ field(): () => void; send(): () => void } | undefined>(undefined)
