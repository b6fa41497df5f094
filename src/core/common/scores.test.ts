/*
 * Pins what counts as a score out of 10: the limit itself does, but leading zeros, a third
 * decimal, signs and exponents don't.
 */
import { isValidScore } from './scores'

test.each([
  ['7', true],
  ['0', true],
  ['0.5', true],
  ['.5', true],
  ['.', false],
  ['5.10', true],
  ['10', true],
  ['10.01', false],
  ['05', false],
  ['1.234', false],
  ['-1', false],
  ['1e1', false],
  ['', false],
])('of 10 points, "%s" is a score: %s', (typed, valid) => expect(isValidScore(typed, 10)).toBe(valid))
