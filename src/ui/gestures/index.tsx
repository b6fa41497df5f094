/** Everything that follows a finger. */
export * from './pieces'
/** Only browsers have to fetch it. */
export const fetchGestures = async () => undefined
