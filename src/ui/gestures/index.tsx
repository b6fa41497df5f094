/** Everything that follows a finger. */
export * from './pieces'
