import type { Id } from './common'

/** Something that must reach the services, kept on the device until they have answered. */
export interface ErrandRecord {
  kind: string
  /** What it is about, such as a course: a newer errand about the same takes its place. */
  id: string
  /** Whose it is; none for what belongs to the device. */
  owner?: Id
  /** Grows with each errand, so that a newer one is told from an older. */
  stamp: number
  /** Only kept for the next start, not on its way yet. */
  waits?: boolean
  data: unknown
}
