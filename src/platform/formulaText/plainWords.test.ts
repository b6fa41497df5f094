/*
 * Checks that plainWords drops tags and quotes and closes the gaps they leave.
 */
import { plainWords } from './plainWords'

test('no mark of the library is read out', () => {
  const marked = ` the square root of <break time="200ms"/> 'X'. <break time="200ms"/> End square root`
  expect(plainWords(marked)).toBe('the square root of X. End square root')
})
