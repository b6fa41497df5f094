import type { ChatMessageRecord } from '@/records/chat'
import type { FileRefRecord } from '@/records/common'

/** The stored file of a message that isn't a text. */
export const fileOf = ({ body }: ChatMessageRecord): Partial<FileRefRecord> =>
  typeof body?.message === 'object' ? body.message : {}
