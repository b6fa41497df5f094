/** Sound as it comes in: 16-bit samples of one channel, so many a second. */
export type OnSound = (samples: Int16Array, rate: number) => void
