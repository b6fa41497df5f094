interface Size {
  width: number
  height: number
}

/** The largest size with the proportions of a picture that a box can hold. */
export function fitInside(picture: Size, box: Size): Size {
  const scale = Math.min(box.width / picture.width, box.height / picture.height)
  return { width: picture.width * scale, height: picture.height * scale }
}
