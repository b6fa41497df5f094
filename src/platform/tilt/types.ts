/** The pull of the ground along the device's axes: x to its right, y to its top, z out of its screen. */
export interface Tilt {
  x: number
  y: number
  z: number
}
