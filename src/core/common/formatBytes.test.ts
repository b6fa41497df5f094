/*
 * Checks formatBytes at zero, at a full unit and with fractions.
 */
import { formatBytes } from './formatBytes'

test.each([
  [0, '0 Bytes'],
  [1024, '1 KB'],
  [1536, '1.5 KB'],
  [2_500_000, '2.38 MB'],
])('%d bytes are %s', (size, text) => expect(formatBytes(size)).toBe(text))
