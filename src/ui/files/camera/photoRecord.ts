import { renamed } from '@/platform/mimeTypes'
import type { PickedFileRecord } from '@/records/common'

/** A photo just taken, in the form of a picked file. Addresses of a browser have no ending. */
export const photoRecord = (path: string, size?: number): PickedFileRecord => ({
  uri: path,
  name: renamed(path.slice(path.lastIndexOf('/') + 1), 'image/jpeg'),
  type: 'image/jpeg',
  size,
})
