/*
 * Tests the schedule form: its checks, the record built from it and the matching of that record
 * with a class of the timetable. The cases share one late-evening form and override the fields
 * they are about.
 */
import { firstFailure } from '@/ui/form/useForm'
import { isPlanned, newSchedule, scheduleChecks, scheduleOf } from './scheduleForm'

/**
 * Months count from 0, so this is 7 March 2026 at 23:30, and the proposed end is 00:30. The days
 * are out of order on purpose for the cases below.
 */
const late = { ...newSchedule(104, new Date(2026, 2, 7, 23, 30)), days: [3, 1] }
const message = (values: object) => firstFailure({ ...late, ...values }, scheduleChecks)

test('the proposed hour may run past midnight', () => {
  expect(message({})).toBeUndefined()
  expect(scheduleOf(late)).toMatchObject({
    start: '23:30',
    end: '00:30',
    daysInWeek: [3, 1],
    autoDeleteTime: null,
  })
})

// Times of equal length compare as text in the order of the clock; equal times fail too.
test.each([
  ['10:00', '11:00', true],
  ['10:00', '09:00', false],
  ['10:00', '10:00', false],
  ['23:30', '00:30', false],
])('picked times from %s to %s', (start, end, isRight) => {
  const said = message({ start, end, isProposed: false })?.times
  expect(said).toBe(isRight ? undefined : 'Invalid end time. Select a time after start time.')
})

test('a class of the timetable is known as the one that was planned', () => {
  const there = {
    id: 1,
    start: '23:30:00',
    end: '00:30:00',
    subject: '',
    tutor: { id: 104 },
    daysInWeek: [1, 3],
  }
  const wanted = scheduleOf(late)
  expect(isPlanned(wanted, there)).toBe(true)
  // Each case changes one field. The last keeps two days, so the count alone can't tell it apart.
  for (const other of [
    { start: '23:00:00' },
    { subject: 'Optics' },
    { tutor: { id: 5 } },
    { daysInWeek: [1, 2] },
  ])
    expect(isPlanned(wanted, { ...there, ...other })).toBe(false)
})

test('a class is not due for deletion when it is made', () => {
  // The check reads the real clock, so the years are taken from it.
  const now = new Date()
  const day = (year: number) => ({ day: `${year}-01-01`, time: '10:00' })
  expect(message({ deletion: day(now.getFullYear() - 1) })?.deletion).toBe('Please select date and time')
  expect(message({ deletion: day(now.getFullYear() + 1) })).toBeUndefined()
  expect(scheduleOf({ ...late, deletion: day(2027) }).autoDeleteTime).toBe('2027-01-01T10:00')
})
