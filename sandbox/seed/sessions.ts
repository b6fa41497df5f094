import { members } from '../kernel/members'
import { table } from '../kernel/table'
import type { World } from '../kernel/world'

/** One class that was held, with who came. */
export interface Session {
  id: number
  classroomID: number
  tutor: number
  startTime: string
  endTime: string
  /** In seconds. */
  duration: number
  present: number[]
  /** Those who were there for a part of it only. */
  stays?: { user: number; startTime: string; endTime: string }[]
  /** When its attendance was recorded; with its end, unless somebody entered it by hand. */
  time?: string
  platform?: string
  /** A tutor from outside. */
  guest?: string
  note?: string
  edited?: { by: number; time: string }
  /** What students thought of it. */
  ratings: { user: number; stars: number }[]
}

const notes = ['', 'Revision for the unit test', '', 'Worked examples, homework on page 84', '']

/** Most classes take their hour; some end early or run over. */
const lengths = [60, 60, 45, 60, 92, 60, 121]

/** At ten in the morning, on weekdays of the last two months. */
function heldIn(world: World, classroomID: number, tutor: number, first: number): Session[] {
  const students = members(world)
    .in('classroom', classroomID)
    .filter(({ role }) => role === 'FOLLOWER')
    .map(({ user }) => user)
  return Array.from({ length: 60 }, (_, at) => at + 1).flatMap((ago) => {
    const day = world.daysAgo(ago).slice(0, 10)
    const weekday = new Date(`${day}T12:00:00Z`).getUTCDay()
    if (weekday === 0 || weekday === 6 || (ago + classroomID) % 3) return []
    const minutes = lengths[ago % lengths.length]!
    return [
      {
        id: first + ago,
        classroomID,
        tutor,
        startTime: `${day}T04:30:00`,
        endTime: new Date(Date.parse(`${day}T04:30:00Z`) + minutes * 60_000).toISOString().slice(0, 19),
        duration: minutes * 60,
        present: students.filter((user) => (user * 7 + ago) % 9 > 1),
        ratings: students.slice(0, ago % 4).map((user) => ({ user, stars: 3 + ((user + ago) % 3) })),
        platform: ['Browser', 'Android', 'iOS'][(ago >> 1) % 3],
        note: notes[ago % notes.length],
      },
    ]
  })
}

export const sessions = table<Session>((world) => [
  ...heldIn(world, 501, 104, 30_000),
  ...heldIn(world, 502, 105, 30_100),
  ...heldIn(world, 505, 104, 30_200),
  ...heldIn(world, 510, 122, 30_300),
  ...heldIn(world, 511, 106, 30_400),
  ...heldIn(world, 504, 104, 30_500),
  ...heldIn(world, 513, 104, 30_600),
])
