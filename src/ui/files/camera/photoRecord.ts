import { isWeb } from '@/platform/os'
import type { PickedFileRecord } from '@/records/common'

/** A photo just taken, in the form of a picked file. */
export const photoRecord = (path: string, size: number): PickedFileRecord => ({
  // A browser has no files of its own: there the path says it all.
  uri: isWeb ? path : `file://${path}`,
  name: path.slice(path.lastIndexOf('/') + 1),
  type: 'image/jpeg',
  size,
})
