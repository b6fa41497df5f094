import { isIpad } from '@/platform/os'

/** How high the player stands over a course's contents. */
export const boxHeight = isIpad ? 430 : 227
