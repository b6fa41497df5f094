import type { PickedFileRecord } from '@/records/common'

/** A field of a multipart form. A file keeps its own name and type unless others are given. */
export type FormField =
  | { name: string; text: string }
  | { name: string; file: PickedFileRecord; fileName?: string; type?: string }
