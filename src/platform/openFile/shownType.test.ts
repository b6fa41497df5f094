/*
 * Checks which endings may be shown: capitals don't matter, and "constructor", which plain objects
 * inherit, counts as unknown.
 */
import { shownType } from './shownType'

test.each([
  ['pdf', 'application/pdf'],
  ['JPG', 'image/jpeg'],
  ['txt', 'text/plain;charset=utf-8'],
  ['plain', 'text/plain;charset=utf-8'],
  ['html', undefined],
  ['svg', undefined],
  ['svg+xml', undefined],
  ['msword', undefined],
  ['constructor', undefined],
  ['', undefined],
])('a file ending in "%s" is shown as %s', (ending, type) => expect(shownType(ending)).toBe(type))
