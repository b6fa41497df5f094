import * as library from './library'

export type Stomp = typeof library

/** Hands over what the realtime channel speaks through. */
export const withStomp = (run: (stomp: Stomp) => void) => run(library)
