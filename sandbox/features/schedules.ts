/*
 * Keeps the weekly class schedules of a classroom and expands them into a day-by-day timetable.
 * Adding and deleting both go through changed, which checks for the ADMIN role, tells the members
 * and returns the view. Reading needs no more than entry to the classroom.
 */
import type { Call } from '../kernel/call'
import { day } from '../kernel/clock'
import { members } from '../kernel/members'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { schedules, type Schedule } from '../seed/schedules'
import { enterClassroom, membersOf } from '../shared/classroom'
import { nameOf } from '../shared/people'
import { classesOf, viewSchedule } from '../shared/schedule'

/**
 * Takes a 24-hour time with two digits on both sides and adds seconds: '09:30' becomes '09:30:00',
 * while '9:30' and '24:00' are refused.
 */
const clock = (text: string) =>
  /^([01]\d|2[0-3]):[0-5]\d$/.test(text) ? `${text}:00` : refuse(400, 'Invalid time')

/** Everybody in the classroom hears of it. */
function changed(call: Call, schedule: Schedule, gone: boolean) {
  const { world } = call
  // Besides fetching the classroom, this is the one ADMIN check on the way to a deletion.
  const classroom = enterClassroom(call, schedule.classroomID, 'ADMIN')
  const view = viewSchedule(world, schedule, world.time().slice(0, 10))
  tell(world, membersOf(world, classroom), 'classroom_schedule', () => ({
    classroomID: classroom.id,
    schedule: view,
    delete: gone,
  }))
  return view
}

service('classroom-service', {
  'GET /v1/users/:me/channel/:id/broadcast/schedule': (call, { id }) => {
    enterClassroom(call, id)
    const { world } = call
    return {
      schedules: schedules(world)
        .where(({ classroomID }) => classroomID === id)
        .map((schedule) => viewSchedule(world, schedule, world.time().slice(0, 10))),
    }
  },
  'POST /v1/users/:me/channel/:id/broadcast/schedule': (call, { id }) => {
    enterClassroom(call, id, 'ADMIN')
    const { world } = call
    const days = call.field('daysInWeek')
    // includes compares without converting, so the text '1' is refused like 0 or 8. An empty list
    // is refused, too.
    if (!Array.isArray(days) || !days.length || days.some((one) => ![1, 2, 3, 4, 5, 6, 7].includes(one)))
      return refuse(400, 'Invalid days')
    const tutor = Number(call.field('tutor'))
    const role = members(world).get('classroom', id, tutor)?.role
    // The tutor must already belong to this classroom in a role other than FOLLOWER.
    if (!role || role === 'FOLLOWER') refuse(400, 'Tutor not found')
    const ends = call.note('autoDeleteTime')
    // The times are checked while the record is being built, so a bad one refuses before anything
    // is stored. autoDeleteTime is kept in UTC, cut after the seconds.
    const schedule = schedules(world).add({
      id: world.newId(),
      classroomID: id,
      tutor,
      start: clock(call.text('start')),
      end: clock(call.text('end')),
      daysInWeek: days,
      subject: call.note('subject'),
      time: world.time(),
      autoDeleteTime: ends ? call.when(ends).toISOString().slice(0, 19) : undefined,
    })
    return changed(call, schedule, false)
  },
  'DELETE /v1/users/:me/channel/:id/broadcast/schedule/:schedule': (call, { id, schedule }) => {
    const found = schedules(call.world).need(schedule, 'Schedule not found')
    if (found.classroomID !== id) refuse(404, 'Schedule not found')
    // Must come before the delete: it refuses callers who are not ADMIN, and in the other order
    // the schedule would already be gone.
    changed(call, found, true)
    schedules(call.world).delete(schedule)
    return { message: 'Deleted successfully' }
  },
  'GET /v1/users/:me/channel/:id/broadcaster/all': (call, { id }) => {
    enterClassroom(call, id)
    return {
      body: members(call.world)
        .in('classroom', id)
        .filter(({ role }) => role === 'BROADCASTER')
        .map(({ user }) => ({ id: user, name: nameOf(call.world, user) })),
    }
  },
  'POST /v1/classroom/:id/time-table': (call, { id }) => {
    enterClassroom(call, id)
    const [from, to] = ['startDate', 'endDate'].map((name) => Date.parse(call.text(name))) as [number, number]
    // Written as a negation so that an unreadable date, NaN, fails as well; to < from would let it
    // through.
    if (!(to >= from) || to - from > 31 * day) refuse(400, 'Invalid period')
    // Both ends count: the 1st to the 3rd gives 2 + 1 = 3 days. Splitting the ISO text gives
    // months from 1, not from 0 as Date does.
    return Array.from({ length: (to - from) / day + 1 }, (_, at) => {
      const date = new Date(from + at * day).toISOString().slice(0, 10)
      const [year, month, dayOfMonth] = date.split('-').map(Number)
      return { year, month, dayOfMonth, events: classesOf(call.world, id, date) }
    })
  },
})
