/*
 * Pins down the arithmetic of canvas size, stroke path and tool widths with worked numbers.
 */
import { canvasSize } from './canvasSize'
import { strokePath } from './strokePath'
import { firstTools, penOf, withWidth } from './tools'

// In the second row the width decides: (731 - 236) / (16 / 9) is 278.4, less than 411 - 120 = 291.
test.each([
  [411, 731, 411, 231],
  [731, 411, 494, 278],
  [1024, 768, 788, 443],
])('on a screen of %d × %d the canvas is %d × %d', (width, height, w, h) =>
  expect(canvasSize({ width, height })).toEqual({ width: w, height: h }),
)

test.each([
  [[], ''],
  [['5,6'], 'M5,6h0.01'],
  [['0,0', '4,4'], 'M0,0L4,4'],
  [['0,0', '4,4', '8,0'], 'M0,0Q4,4 6,2L8,0'],
  [['0,0', 'x,1', '4,4'], 'M0,0L4,4'],
])('the points %j make the line "%s"', (points, line) => expect(strokePath(points)).toBe(line))

// 12.9 is cut to 12, not rounded to 13.
test('pen and eraser keep their own widths, from 1 to 50', () => {
  const erasing = { ...withWidth(firstTools, 12.9), isEraser: true }
  const wide = withWidth(erasing, 80)
  expect(penOf(wide)).toEqual({ color: '#fff', width: 50 })
  expect(penOf({ ...wide, isEraser: false })).toEqual({ color: '#000000', width: 12 })
  expect(penOf(withWidth(firstTools, 0)).width).toBe(1)
})
