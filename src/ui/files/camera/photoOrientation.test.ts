import { photoOrientation, uprightTurn } from './photoOrientation'

test.each([
  ['android', 9.8, 0.1, 0, 'landscape-left'],
  ['android', -9.8, 0.1, 0, 'landscape-right'],
  ['android', 0.1, 9.8, 0, 'portrait'],
  ['android', 0.1, -9.8, 0, 'portrait'],
  ['android', 0, 0, 9.8, 'portrait'],
  ['android', 0.4, 0.2, 9.8, 'portrait'],
  ['ios', 0.1, -1, 0, 'portrait'],
  ['ios', 0.1, 1, 0, 'portrait-upside-down'],
  ['ios', 1, 0, 0.1, 'landscape-left'],
  ['ios', 0.9, -0.1, 0.9, 'portrait'],
  ['ios', -1, 0, 0, 'landscape-right'],
] as const)('on %s, x %d, y %d, z %d is %s', (os, x, y, z, orientation) =>
  expect(photoOrientation(os, { x, y, z })).toBe(orientation),
)

// The same hand, with the top of the phone to the left: both systems must turn the buttons the same way.
test.each([
  ['android', { x: 9.8, y: 0, z: 0 }],
  ['ios', { x: -1, y: 0, z: 0 }],
] as const)('on %s the buttons stand upright', (os, tilt) =>
  expect(uprightTurn(os, photoOrientation(os, tilt))).toBe(90),
)
