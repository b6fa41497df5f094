/** The measures of a tile: in the strip, upright or lying, in the grid, and alone or with one other. */
export const looks = {
  row: { name: 13, mic: 16, presenter: 18, host: 9, quality: 14 },
  column: { name: 11, mic: 12, presenter: 12, host: 9, quality: 10 },
  grid: { name: 13, mic: 16, presenter: 18, host: 9, quality: 14 },
  large: { name: 17, mic: 20, presenter: 22, host: 12, quality: 18 },
} as const
export type Look = keyof typeof looks
