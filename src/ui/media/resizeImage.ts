interface Size {
  width: number
  height: number
}

/** The size at which an image is drawn whole in a screen. */
export function resizeImage(image: Size, screen: Size): Size {
  const a = image.width / screen.width
  const b = image.height / screen.height
  return a > b
    ? { width: screen.width, height: image.height / a }
    : { width: image.width / b, height: screen.height }
}
