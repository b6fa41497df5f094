/*
 * Tests how days of classes become pieces in columns, and how the pieces of a column share lanes.
 * Times are written as minutes from midnight.
 */
import { boxesOf, piecesOf } from './week'

const sunday = new Date(2026, 2, 1)
/**
 * Months count from 1 here, unlike in the Date above, so both mean March.
 */
const on = (dayOfMonth: number, start: string, end: string) => ({
  year: 2026,
  month: 3,
  dayOfMonth,
  events: [{ id: dayOfMonth, start, end }],
})
const places = (...days: Parameters<typeof piecesOf>[0]) =>
  piecesOf(days, sunday).map(({ column, from, to }) => [column, from, to])

test('a class that runs past midnight goes on in the next column', () => {
  expect(places(on(2, '09:30:00', '10:00:00'))).toEqual([[1, 570, 600]])
  expect(places(on(3, '23:30:00', '00:30:00'))).toEqual([
    [2, 1410, 1440],
    [3, 0, 30],
  ])
  // An end of 00:00 counts as 0 minutes and leaves no empty piece in the next column.
  expect(places(on(3, '23:00:00', '00:00:00'))).toEqual([[2, 1380, 1440]])
})

test('a day without classes may have no list of them', () => {
  expect(places({ year: 2026, month: 3, dayOfMonth: 2 }, on(3, '09:00:00', '10:00:00'))).toEqual([
    [2, 540, 600],
  ])
})

// In the third case, the class at 10 takes lane 1 again, free since 10. In the fourth, all have
// ended by 13, so a new group starts.
test.each([
  ['one after the other', ['9-10', '10-11'], ['0/1', '0/1']],
  ['two at once', ['9-10', '9-10'], ['0/2', '1/2']],
  ['three, of which two never meet', ['9-11', '9-10', '10-11'], ['0/2', '1/2', '1/2']],
  ['three at once, then one alone', ['9-12', '9-12', '10-11', '13-14'], ['0/3', '1/3', '2/3', '0/1']],
])('lanes of classes: %s', (_, hours, lanes) => {
  const pieces = hours.map((text, id) => {
    const [from, to] = text.split('-').map((hour) => Number(hour) * 60) as [number, number]
    return { schedule: { id }, column: 0, from, to }
  })
  expect(boxesOf(pieces).map((box) => `${box.lane}/${box.lanes}`)).toEqual(lanes)
})
