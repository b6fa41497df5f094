export interface Measured {
  /** In seconds. */
  duration: number
  /** The address of a picture from a video. */
  still?: string
}
