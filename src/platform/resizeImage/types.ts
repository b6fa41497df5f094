export interface Resizing {
  width: number
  height: number
  /** Degrees, clockwise. */
  rotation: number
  format: 'jpeg' | 'png'
}

export interface ResizedImage {
  uri: string
  name: string
  /** Of what was written, whatever the picture was before. */
  type: 'image/jpeg' | 'image/png'
  size: number
  width: number
  height: number
  /** The bytes, where there is no file system. */
  blob?: Blob
}
