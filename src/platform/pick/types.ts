export interface DocumentChoice {
  /** MIME types such as "application/pdf" or "image/*"; all when none is given. */
  types?: readonly string[]
  many?: boolean
  /** The system's picker opens now. */
  onOpen?(): void
}

export interface PickedPhoto {
  path: string
  /** As the user knows it; copies may have none. */
  name: string
  /** 0 when it can't be read as a picture. */
  width: number
  height: number
  mime: string
  /** The user has chosen the part that is wanted, in the system's own frame. */
  isCut?: boolean
}

/** In pixels of the photo. */
export interface PhotoPart {
  originX: number
  originY: number
  width: number
  height: number
}

/** The size to which a photo is cut. */
export interface Crop {
  width: number
  height: number
}
