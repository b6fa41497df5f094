import type { AnswerFileRecord, QuestionFileRecord } from '@/records/assessment'
import type { FileRefRecord, PickedFileRecord } from '@/records/common'
import type { OpenedFile } from './openFile'

export type AttachedDocument = PickedFileRecord | QuestionFileRecord | AnswerFileRecord | FileRefRecord

export interface AttachedFile {
  kind: 'image' | 'video' | 'audio' | 'document'
  name: string
  /** MIME type. */
  type: string
  /** The address of the whole file. */
  uri: string
  /** The address of a small picture of it. */
  thumbnail?: string
  duration?: number
  /** Set while the file has not been uploaded. */
  picked?: PickedFileRecord
  /** Names its player among all players: a new one pauses the others. */
  playerId: string
}

/** As `useOpenFile` wants it. */
export const opened = ({ uri, type, name, picked }: AttachedFile): OpenedFile => ({
  uri: picked?.fileCopyUri ?? uri,
  type,
  title: name,
})

const kindOf = (type: string): AttachedFile['kind'] =>
  (['image', 'video', 'audio'] as const).find((kind) => type.includes(kind)) ?? 'document'

/** What a form or a page shows of a file, whether it was picked just now or lies with the services. */
export function attachedFile(document: AttachedDocument, fileName?: string): AttachedFile {
  if ('name' in document) {
    const { name, type, uri, size } = document
    return {
      kind: kindOf(type),
      name: fileName ?? name,
      type,
      uri,
      thumbnail: type.includes('image') ? uri : undefined,
      picked: document,
      playerId: String(size ?? ''),
    }
  }
  const stored = document as Partial<QuestionFileRecord & AnswerFileRecord & FileRefRecord>
  const file = stored.fileAns ?? stored.file ?? stored
  const type = stored.contentType ?? ''
  return {
    kind: kindOf(type),
    name: fileName ?? stored.fileName ?? '',
    type,
    uri: file.originalFile ?? '',
    thumbnail: file.thumbnail,
    duration: stored.duration,
    playerId: String(stored.fileID ?? '').split('.')[0]!,
  }
}
