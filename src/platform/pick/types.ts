export interface DocumentChoice {
  /** MIME types such as "application/pdf" or "image/*"; all when none is given. */
  types?: readonly string[]
  many?: boolean
}

export interface PickedPhoto {
  path: string
  width: number
  height: number
  mime: string
}

/** The size to which a photo is cut. */
export interface Crop {
  width: number
  height: number
}
