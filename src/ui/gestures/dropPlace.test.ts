import { dropPlace } from './dropPlace'

// Rows of 100, 300 and 100, each 10 apart.
const rows = [
  { y: 0, height: 100 },
  { y: 110, height: 300 },
  { y: 420, height: 100 },
]
test.each([
  [0, 150, 0],
  [0, 170, 1],
  [0, 400, 2],
  [2, -150, 2],
  [2, -170, 1],
  [2, -380, 0],
  [1, 0, 1],
])('row %s, held %s away, lands at %s', (from, offset, to) => expect(dropPlace(rows, from, offset)).toBe(to))
