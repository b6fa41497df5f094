interface Size {
  width: number
  height: number
}

/** How high the band for seeking lies over a video that is drawn whole in the window. */
export function videoHeight(video: Size, window: Size): number {
  if (!video.width || !video.height) return window.height / 3
  const fitted = (window.width * video.height) / video.width
  return fitted > window.height / 1.8 ? window.height : fitted
}
