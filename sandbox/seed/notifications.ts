import { day, hour, stamp } from '../kernel/clock'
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
}

export const notifications = table<Notification>((world) => {
  const today = Math.floor(world.now().getTime() / day) * day
  const all: Notification[] = []
  const add = (user: number, type: Notification['type'], daysAgo: number, more: Partial<Notification> = {}) =>
    all.push({
      id: 941 + all.length,
      user,
      type,
      seen: daysAgo > 1,
      time: stamp(world.now().getTime() - daysAgo * day - all.length * hour),
      leaveDate: stamp(today + (2 - daysAgo) * day),
      start: '04:30:00',
      tutor: 105,
      substitute: 106,
      classroomID: 502,
      ...more,
    })
  add(106, 0, 0)
  add(106, 0, 0, { classroomID: 506, start: '12:30:00' })
  add(105, 1, 0, { status: 0 })
  add(105, 1, 1, { status: 1, classroomID: 506 })
  for (const user of [108, 110, 111]) {
    add(user, 3, 0)
    add(user, 2, 9, { tutor: 106, classroomID: 503 })
    add(user, 4, 8, { tutor: 106, classroomID: 503 })
  }
  // Arjun is asked often, and has a question open.
  for (let at = 0; at < 22; at++) {
    if (at % 5 === 3) add(104, 1, at * 6, { tutor: 104, status: 0, classroomID: 501 })
    else add(104, 0, at * 6, { substitute: 104, status: at ? 0 : undefined })
  }
  return all
})
