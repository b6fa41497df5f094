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
