/*
 * Spreads compact rows, one for each weekly class, into full `Schedule` records when a world asks
 * for its table. The place of a row gives its id, from 60001 on, and its creation time, so new
 * rows belong at the end: one in the middle renumbers all that follow.
 */
import { table } from '../kernel/table'

/** A class that is held each week. */
export interface Schedule {
  id: number
  classroomID: number
  tutor: number
  /** On the wall clock, as `end`. */
  start: string
  end: string
  /** From 1, a Monday, to 7. */
  daysInWeek: number[]
  subject: string
  time: string
  /** Deletes itself then. */
  autoDeleteTime?: string
}

/**
 * Hours and days are packed into strings that are split without any check: '24' becomes [2, 4],
 * Tuesday and Thursday.
 */
type Line = [classroom: number, tutor: number, hours: string, days: string, subject: string]

const lines: Line[] = [
  [501, 104, '10:00-11:00', '12345', 'Algebra'],
  [501, 104, '16:30-17:30', '24', 'Exercises'],
  [502, 105, '10:00-11:00', '12345', 'Mechanics'],
  [502, 104, '10:30-11:30', '3', 'Mathematics for physics'],
  [502, 105, '15:00-16:30', '6', 'Laboratory'],
  [503, 106, '11:15-12:15', '135', 'Chemistry'],
  [504, 104, '11:15-12:15', '135', 'Geometry'],
  [505, 104, '14:00-14:45', '24', 'Fractions'],
  [506, 105, '18:00-19:30', '135', 'Entrance papers'],
  [507, 104, '13:00-13:30', '3', ''],
  [508, 121, '09:30-10:30', '67', 'Conversation'],
  [510, 122, '16:00-17:00', '25', 'Choir'],
  [511, 106, '14:00-16:00', '6', 'Building a line follower'],
  [512, 104, '09:30-09:45', '12345', 'Homeroom'],
  [513, 104, '17:45-19:00', '4', 'Olympiad problems'],
  [514, 106, '08:30-09:15', '24', 'Plants and animals'],
]

export const schedules = table<Schedule>((world) =>
  lines.map(([classroomID, tutor, hours, days, subject], at) => {
    // Seconds are added to both halves, so '10:00-11:00' gives '10:00:00' and '11:00:00'. The cast
    // relies on exactly one hyphen in each row.
    const [start, end] = hours.split('-').map((clock) => `${clock}:00`) as [string, string]
    return {
      id: 60_001 + at,
      classroomID,
      tutor,
      start,
      end,
      daysInWeek: days.split('').map(Number),
      subject,
      time: world.daysAgo(80 - at * 3, 36_000 + at),
      autoDeleteTime: subject === 'Exercises' ? world.daysAgo(-40, 90_000) : undefined,
    }
  }),
)
