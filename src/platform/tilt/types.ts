/**
 * What the device's axes measure: x to its right, y to its top, z out of its screen. As the systems tell it themselves:
 * Android in m/s², 9.8 for the axis that points up; iOS in g, -1 for that axis.
 */
export interface Tilt {
  x: number
  y: number
  z: number
}
