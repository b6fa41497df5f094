import { arriving } from '@/platform/arriving'
import type * as Library from './library'

export type Stomp = typeof Library

/** Nobody needs it before signing in, so it isn't part of the first download. */
export const withStomp = (run: (stomp: Stomp) => void) => void arriving(() => import('./library')).then(run)
