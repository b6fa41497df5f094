/*
 * Checks the calendar's date arithmetic and its handling of leave: whole weeks, steps across a new
 * year, and a month record before, during and after a leave.
 */
import type { CalendarMonthRecord, TutorLeaveRecord } from '@/records/calendar'
import { monthAfter, weeksOf, withLeave } from './month'

// Weekday 7 is Sunday and needs no blanks; 6 with 31 days fills 37 places, so 5 more make 42.
test.each([
  // the first day's weekday, days, blanks before and after
  [7, 28, 0, 0],
  [1, 30, 1, 4],
  [6, 31, 6, 5],
])('a month that begins on weekday %i lies in whole weeks', (first, length, before, after) => {
  const days = Array.from({ length }, (_, at) => at + 1)
  const places = weeksOf(days, first).flat()
  expect(places).toEqual([...Array(before).fill(null), ...days, ...Array(after).fill(null)])
  expect(places.length % 7).toBe(0)
})

test('the arrows pass from year to year', () => {
  // January is 0 counted from zero; a step back gives -1, which becomes December of the year
  // before.
  expect(monthAfter({ month: 1, year: 2026 }, -1)).toEqual({ month: 12, year: 2025 })
  expect(monthAfter({ month: 12, year: 2026 }, 1)).toEqual({ month: 1, year: 2027 })
})

test('leave marks its day and the classes that it concerns, until it is cancelled', () => {
  const day = (dayOfMonth: number) => ({ dayOfMonth, month: 3, year: 2026, events: [{ id: 1 }, { id: 2 }] })
  const month: CalendarMonthRecord = {
    month: 3,
    year: 2026,
    startDayInWeek: 7,
    endDayInWeek: 2,
    events: [day(6), day(7)],
  }
  // The id is text here and a number in the month, so the match must not depend on the type.
  const leave: TutorLeaveRecord = { id: 9, schedules: [{ schedule: { id: '2', tutorOnLeaveToday: true } }] }
  const announced = withLeave(month, '2026-03-07', leave)
  // Days without the leave stay the very same object, not an equal copy.
  expect(announced.events[0]).toBe(month.events[0])
  expect(announced.events[1]).toMatchObject({
    iAmOnLeave: true,
    events: [{ id: 1 }, { tutorOnLeaveToday: true }],
  })
  // Null brings no classes with it; those to restore are found through the leave that the day
  // itself kept.
  expect(withLeave(announced, '2026-03-07', null).events[1]).toMatchObject({
    iAmOnLeave: false,
    myLeaveInfo: null,
    events: [{ id: 1 }, { tutorOnLeaveToday: false }],
  })
})
