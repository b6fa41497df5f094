import { fitInto } from './fitPicture'
import { largestFile, refusalOf, type FileRules } from './pickRules'

const size = 500
test.each<[string, Parameters<typeof refusalOf>[0], FileRules | undefined, string | undefined]>([
  ['a document', { type: 'application/pdf', size }, {}, undefined],
  ['a file of 499 bytes', { type: 'application/pdf', size: 499 }, {}, 'small'],
  [
    'the same where only empty files are refused',
    { type: 'text/plain', size: 499 },
    { atLeast: 1 },
    undefined,
  ],
  ['an empty file there', { type: 'text/plain', size: 0 }, { atLeast: 1 }, 'small'],
  ['350 MB', { type: 'image/png', size: largestFile }, {}, undefined],
  ['a byte more', { type: 'image/png', size: largestFile + 1 }, {}, 'large'],
  ['a film of another kind', { type: 'video/quicktime', size }, {}, 'video'],
  ['a film of the m4v kind', { type: 'video/m4v', size }, {}, undefined],
  ['a recording of a phone', { type: 'audio/x-m4a', size }, {}, undefined],
  ['the same where it isn’t taken', { type: 'audio/x-m4a', size }, { withoutM4a: true }, 'audio'],
  ['a sound of another kind', { type: 'audio/flac', size }, {}, 'audio'],
  ['a large film of another kind', { type: 'video/webm', size: largestFile + 1 }, {}, 'large'],
  [
    'the same with the kind tested first',
    { type: 'video/webm', size: largestFile + 1 },
    { checks: ['small', 'video', 'audio', 'large'] },
    'video',
  ],
  [
    'a film where kinds don’t matter',
    { type: 'video/webm', size },
    { checks: ['small', 'large'] },
    undefined,
  ],
])('%s', (_, file, rules, why) => expect(refusalOf(file, rules)).toBe(why))

test.each([
  [
    { width: 4000, height: 3000 },
    { width: 800, height: 600 },
  ],
  [
    { width: 3000, height: 4000 },
    { width: 750, height: 1000 },
  ],
  [
    { width: 400, height: 100 },
    { width: 800, height: 200 },
  ],
  [
    { width: 9000, height: 1 },
    { width: 800, height: 1 },
  ],
])('a picture of %j fills the box as %j', (picture, fitted) =>
  expect(fitInto(picture, { width: 800, height: 1000 })).toEqual(fitted),
)
