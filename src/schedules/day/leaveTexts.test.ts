/*
 * Checks the words about leave, the choice of button and the way times are written, with the
 * present moment passed in so that the results do not depend on the clock.
 */
import { formatTime } from '@/schedules/times'
import { getInfoText, leaveButton } from './leaveTexts'

/**
 * Six in the evening on 7 March, months counting from 0; the day itself must still read as today,
 * though its midnight has passed.
 */
const now = new Date(2026, 2, 7, 18)
const on = (day: number) => ({ year: 2026, month: 3, day })

test.each([
  [on(6), 'was on leave.'],
  [on(7), 'is on leave today.'],
  [on(8), 'will be on leave.'],
])('%o', (day, text) => expect(getInfoText(day, now)).toBe(text))

// The third column overrides the defaults of a staff member on an ordinary day.
test.each([
  ['staff, a day to come', on(8), {}, 'Announce Leave'],
  ['staff, today', on(7), {}, 'Announce Leave'],
  ['a day that is over', on(6), {}, undefined],
  ['a holiday', on(8), { isHoliday: true }, undefined],
  ['a student', on(8), { isStaff: false }, undefined],
  ['leave in the past', on(1), { isHoliday: true, day: { iAmOnLeave: true } }, 'View Leave Details'],
])('the button for %s', (_, date, more, title) =>
  expect(leaveButton({ date, isHoliday: false, isStaff: true, ...more }, now)).toBe(title),
)

// Hours need two digits and end at 23; anything else reads as empty.
test.each([
  ['09:05:00', '9:05 AM'],
  ['00:15:00', '12:15 AM'],
  ['12:00', '12:00 PM'],
  ['23:59:00', '11:59 PM'],
  ['9:05:00', ''],
  ['24:00:00', ''],
  [undefined, ''],
])('%s reads %s', (time, text) => expect(formatTime(time)).toBe(text))
