import type { Id } from './common'

/** One stroke of the whiteboard. */
export interface WhiteboardPathRecord {
  author: { id?: Id; firstName?: string; lastName?: string }
  /** Marks the device that drew it, for this run only; never a credential. */
  deviceToken: string
  path: { id: Id; color: string; width: number; data: string[] }
  /** The canvas that it was drawn on. */
  size: { width: number; height: number }
}

/** One past live class of an organisation. */
export interface LiveClassReportRecord {
  id: Id
  channelName?: string
  startTime?: string
  endTime?: string
  /** In seconds. */
  duration?: number
  participants?: { participantID: Id; firstName?: string; lastName?: string }[]
  broadcasterFName?: string
  broadcasterLName?: string
  platform?: string
}
