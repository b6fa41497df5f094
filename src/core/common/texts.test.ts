/*
 * Checks the small helpers for durations, amounts, file types, file names, letter tiles and lists.
 * Those that make one value of one argument share a table; the others have tests of their own
 * below it.
 */
import { convertDuration, getAssessmentDuration, getLpAssessmentDuration, getSecondsToHms } from './durations'
import { getExtensionFromContentType, getIconData, getMimeType, getResIconData } from './fileTypes'
import { letterTile } from './letterTile'
import { array_move } from './lists'
import { countInK, getCurrencySymbol, money, roundDecimal } from './money'
import { safeFileName } from '@/core/kept/safeFileName'

// Each row holds a function, its argument and the result; the parameter type never lets functions
// of unlike arguments share the table. For 1.005, roundDecimal shifts the decimal text to 100.5,
// rounds to 101 and divides to 1.01. 999,500 is still under a million, so it rounds to 1000
// thousands. The letter in the last row takes three bytes in UTF-8, so the 66 that remain make 198
// bytes, and the extension outlives the cut.
test.each<[(value: never) => unknown, unknown, unknown]>([
  [convertDuration, 75, '01:15'],
  [convertDuration, 3725, '01:02:05'],
  [convertDuration, '', '00:00'],
  [convertDuration, undefined, ''],
  [convertDuration, 'soon', ''],
  [getSecondsToHms, 45, '00:45 minutes'],
  [getSecondsToHms, 3725, '01:02:05 hours'],
  [getAssessmentDuration, '3601', '1 hour, 1 second'],
  [getAssessmentDuration, 7320, '2 hours, 2 minutes'],
  [getAssessmentDuration, 0, ''],
  [getLpAssessmentDuration, 3661, '1 hr, 1 min, 1 sec'],
  [getLpAssessmentDuration, '90', '1 min, 30 sec'],
  [getLpAssessmentDuration, 'soon', ''],
  [countInK, 999, '999'],
  [countInK, 1500, '2K'],
  [countInK, 999_500, '1000K'],
  [countInK, 1_500_000, '2M'],
  [getCurrencySymbol, 'INR', '₹'],
  [getCurrencySymbol, 'EUR', 'EUR'],
  [getCurrencySymbol, 'constructor', 'constructor'],
  // The machine holds 1.005 as slightly less, and this sum as slightly more.
  [roundDecimal, 1.005, 1.01],
  [roundDecimal, 1.1 * 1.15, 1.27],
  [roundDecimal, -2.675, -2.68],
  [roundDecimal, 1e-9, 0],
  [getMimeType, 'text/plain', 'text/txt'],
  [getMimeType, 'application/pdf', 'application/pdf'],
  [getExtensionFromContentType, 'text/plain', 'txt'],
  [getExtensionFromContentType, 'application/pdf', 'pdf'],
  [safeFileName, 'Algebra I / week 2.pdf', 'Algebra I _ week 2.pdf'],
  [safeFileName, '../../auth', '_.._auth'],
  [safeFileName, '..%2Fauth', '_2Fauth'],
  [safeFileName, '50% syllabus.pdf', '50_ syllabus.pdf'],
  [safeFileName, '..', 'file'],
  [safeFileName, 'fee\u202efdp.exe', 'fee_fdp.exe'],
  [safeFileName, `${'ग'.repeat(100)}.pdf`, `${'ग'.repeat(66)}.pdf`],
])('%p of %j is %j', (make, value, result) => {
  // toBe tells 0 from -0, so the row for 1e-9 also pins the sign of the zero.
  expect(make(value as never)).toBe(result)
})

test('an amount has five forms', () => {
  const forms = ['row', 'exact', 'short', 'plain', 'joined'] as const
  const written = (amount: number) => forms.map((form) => money(amount, 'INR', form))
  expect(written(250)).toEqual(['₹ 250.00/-', '₹ 250.00', '₹ 250', '₹ 250', '₹250'])
  expect(written(249.5)).toEqual(['₹ 249.50/-', '₹ 249.50', '₹ 249.50', '₹ 249.5', '₹249.5'])
  // Number(undefined) is NaN, hence the empty text. Without a currency the symbol is empty, and
  // money trims the space that would have followed it; the form defaults to "row".
  expect([money(undefined, 'INR'), money('12', undefined)]).toEqual(['', '12.00/-'])
})

test('files have the icon of their type or name', () => {
  const icons = ['application/docx', 'application/xlsx', 'com.adobe.pdf', 'image/webp', undefined]
  expect(icons.map((type) => getIconData(type).name)).toEqual([
    'file-word',
    'file',
    'file-pdf',
    'file-image',
    'file',
  ])
  const names = ['a.b.pptx', 'PDF', 'zip', undefined]
  expect(names.map((name) => getResIconData(name).name)).toEqual([
    'file-powerpoint',
    'file',
    'file-archive',
    'file',
  ])
})

test('a letter tile shows the first plain letter on the colour of its milliseconds', () => {
  const time = '2021-03-04T05:06:07.045'
  // Only a to z and spaces are kept for the first try, so "2nd year" becomes "nd year" and gives
  // N. The 45 milliseconds are padded to three digits, which makes a valid short colour.
  expect(letterTile('  2nd year', time)).toEqual({ letter: 'N', color: '#045' })
  // With no plain letter left, the first character of the trimmed name stands in. Array.from keeps
  // the emoji whole, where an index would cut its surrogate pair in half.
  expect([
    letterTile('2024', time).letter,
    letterTile('🎓 12', time).letter,
    letterTile('', null).letter,
  ]).toEqual(['2', '🎓', ''])
})

test('an element moved past the end makes the list longer', () => {
  const list = ['a', 'b', 'c']
  // The list first grows to five entries so that index 4 exists. Taking out "a" leaves four, and
  // putting it in at 4 makes it the last.
  expect(array_move(list, 0, 4)).toEqual(['b', 'c', undefined, undefined, 'a'])
  expect(array_move(['a', 'b', 'c'], 2, 0)).toEqual(['c', 'a', 'b'])
})
