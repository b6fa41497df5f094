import { firstFailure } from '@/ui/form/useForm'
import { atTime, newSchedule, scheduleChecks, scheduleOf } from './scheduleForm'

const late = { ...newSchedule(104, new Date(2026, 2, 7, 23, 30)), days: [3, 1] }

test('a class that begins before midnight may end after it, an earlier end may not be picked', () => {
  expect(firstFailure(late, scheduleChecks)).toBeNull()
  expect(scheduleOf(late)).toMatchObject({
    start: '23:30',
    end: '00:30',
    daysInWeek: [3, 1],
    autoDeleteTime: null,
  })
  const morning = { ...late, start: new Date(2026, 2, 7, 10), end: new Date(2026, 2, 7, 11) }
  const wrong = { ...morning, end: atTime(morning.end, '09:00') }
  expect(firstFailure(wrong, scheduleChecks)?.messages.times).toMatch('Invalid end time')
})

test('a class that is opened and ended within one minute is none', () => {
  const now = { ...newSchedule(104, new Date(2026, 2, 7, 10, 5, 42)), days: [1] }
  const empty = { ...now, start: atTime(now.start, '11:05') }
  expect(firstFailure(empty, scheduleChecks)?.messages.times).toMatch('Invalid end time')
})
