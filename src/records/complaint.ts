import type { AssignmentFileRecord } from './assignment'
import type { Id } from './common'
import type { PersonRecord } from './people'

export interface ComplaintRecord {
  id: Id
  subject?: string
  /** 0 while it is open. */
  status?: number
  time?: string
  /** Of a closed one, when it was closed. */
  lastUpdatedOn?: string
  complaintedUser?: PersonRecord
  closedUserID?: Id
  closerUserName?: string
  unreadMsgs?: number
}

export interface ComplaintMessageRecord {
  id: Id
  senderID?: Id
  message?: string
  time?: string
  /** By the reader. */
  read?: boolean
  attachments?: AssignmentFileRecord[]
}
