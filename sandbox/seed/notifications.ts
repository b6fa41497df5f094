import { day, hour, stamp } from '../kernel/clock'
import { members } from '../kernel/members'
import { table } from '../kernel/table'

/** What a tutor's leave means for one person. */
export interface Notification {
  id: number
  user: number
  /** 0 asks a substitute, 1 tells the answer, 2 to 4 tell the members. */
  type: 0 | 1 | 2 | 3 | 4
  seen: boolean
  time: string
  leaveDate: string
  start: string
  /** The tutor who is away, and who stands in. */
  tutor: number
  substitute: number
  classroomID: number
  /** 0: accepted, 1: rejected. */
  status?: 0 | 1
  /** For a head of the department, not for the tutor. */
  hod?: boolean
}

interface Leave {
  /** Announced so many days ago, for a day some days later. */
  ago: number
  later: number
  session: [tutor: number, classroom: number, start: string]
  substitute: number
  became: 'asked' | 'accepted' | 'rejected' | 'cancelled'
}

const head = 102

const sessions: Leave['session'][] = [
  [105, 502, '04:30:00'],
  [106, 503, '05:30:00'],
  [121, 508, '09:00:00'],
  [105, 506, '12:30:00'],
  [104, 501, '04:00:00'],
  [122, 510, '10:30:00'],
  [106, 514, '06:15:00'],
]
const results = ['accepted', 'rejected', 'accepted', 'cancelled', 'accepted'] as const

const leaves: Leave[] = [
  // Lakshmi is away this week.
  { ago: 0, later: 2, session: sessions[0]!, substitute: 106, became: 'accepted' },
  { ago: 0, later: 2, session: sessions[3]!, substitute: 104, became: 'asked' },
  { ago: 0, later: 3, session: sessions[0]!, substitute: 106, became: 'asked' },
  { ago: 1, later: 2, session: sessions[1]!, substitute: 121, became: 'cancelled' },
  // Arjun is asked whenever it isn't he who is away: enough for a second page.
  ...Array.from({ length: 24 }, (_, at): Leave => {
    const session = sessions[at % sessions.length]!
    const substitute = session[0] === 104 ? 106 : 104
    return { ago: 4 + at * 5, later: 1 + (at % 3), session, substitute, became: results[at % 5]! }
  }),
]

export const notifications = table<Notification>((world) => {
  const now = world.now().getTime()
  const today = Math.floor(now / day) * day
  const all: Notification[] = []
  leaves.forEach(({ ago, later, session: [tutor, classroomID, start], substitute, became }, at) => {
    const add = (users: number[], type: Notification['type'], hoursAgo: number, more = {}) => {
      for (const user of users) {
        all.push({
          id: 941 + all.length,
          user,
          type,
          seen: ago > 1,
          time: stamp(now - ago * day - hoursAgo * hour - at * 7 * 60_000),
          leaveDate: stamp(today + (later - ago) * day),
          start,
          tutor,
          substitute,
          classroomID,
          ...more,
        })
      }
    }
    const students = members(world)
      .in('classroom', classroomID)
      .flatMap(({ user, role }) => (role === 'FOLLOWER' ? [user] : []))
    const status = became === 'accepted' ? 0 : became === 'rejected' ? 1 : undefined
    add([substitute], 0, 6, { status })
    if (status !== undefined) {
      add([tutor], 1, 4, { status })
      add([head], 1, 4, { status, hod: true })
    }
    if (status === 0) add(students, 3, 4)
    if (status === 1) add([head, ...students], 2, 3)
    if (became === 'cancelled') add([head, substitute, ...students], 4, 1)
  })
  return all
})
