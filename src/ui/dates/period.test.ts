import { isValidDatePeriod } from './period'
import { monthsOf } from './useMonthYear'

test.each<[start: string, end: string, valid: boolean]>([
  ['2024-03-01T10:00', '2024-03-01T10:00', true],
  ['2024-03-01T10:00', '2024-05-29T10:00', true],
  ['2024-03-01T10:00', '2024-05-30T10:00', false],
  ['2024-03-01T10:00', '2024-05-30T09:59', true],
  ['2024-05-30T10:00', '2024-03-01T10:00', true],
  ['', '2024-03-01T10:00', false],
  ['2024-03-01T10:00', 'soon', false],
])('%s to %s: %s', (start, end, valid) => expect(isValidDatePeriod(start, end)).toBe(valid))

test('offers no month that has not begun', () => {
  const now = new Date(2024, 2, 15)
  expect(monthsOf(2024, now)).toEqual(['January', 'February', 'March'])
  expect(monthsOf(2023, now)).toHaveLength(12)
})
