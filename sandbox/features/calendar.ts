/*
 * Shows classes, academic events and leave by day, and lets teaching staff announce leave and look
 * for a substitute. Month views go through `monthOf`, which checks the month and calls back once
 * for each day. `ownLeave` finds a leave by tutor and date, for the calendar, for the check
 * against a second leave on one day and for attaching a file later. Announced leave also feeds
 * back into `substitutes`, which passes over tutors who are away on the day.
 */
import type { Call } from '../kernel/call'
import { fileRef } from '../kernel/chat'
import { matches, page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { academicEvents } from '../seed/academicCalendar'
import { enterprise } from '../seed/enterprise'
import { leaves, type Leave } from '../seed/leaves'
import { organizations } from '../seed/organizations'
import { people } from '../seed/people'
import { schedules } from '../seed/schedules'
import { viewContact } from '../shared/people'
import { classesFor, dateOf, viewLeave, weekday } from '../shared/schedule'

/**
 * Either is enough: a tutor profile, or a role other than plain user.
 */
const isTeacher = ({ user }: Call) => !!user.tutorProfile || user.role !== 'USER'

const view = ({ world }: Call, leave: Leave) =>
  viewLeave(world, leave, [
    { id: enterprise.enterpriseID, name: enterprise.name, organization: false },
    ...[...organizations(world).values()].map(({ id, name }) => ({ id, name, organization: true })),
  ])

/**
 * Dates are compared as strings, so both must be written year-month-day.
 */
const ownLeave = ({ world, user }: Call, date: string) =>
  leaves(world).find((leave) => leave.tutor === user.id && leave.date === date)

/** The days of a month, with how it lies in the week. */
function monthOf<T>(year: number, month: number, each: (date: string, dayOfMonth: number) => T) {
  // The conditions are negated so that NaN, which a missing field turns into, is refused too;
  // asking `month < 1` would let it through.
  if (!(month >= 1 && month <= 12) || !(year > 1900)) refuse(400, 'Bad Request')
  // `Date.UTC` counts months from 0, so `month` points at the following one, and its day 0 is the
  // last day of the month wanted. For 2024 and 2 this gives 29, and month 12 gives 31.
  const last = new Date(Date.UTC(year, month, 0)).getUTCDate()
  return {
    startDayInWeek: weekday(dateOf(year, month, 1)),
    endDayInWeek: weekday(dateOf(year, month, last)),
    days: Array.from({ length: last }, (_, at) => each(dateOf(year, month, at + 1), at + 1)),
  }
}

function attached(call: Call): Leave['file'] {
  // Leaves the decision to the caller: a new leave may come without a file, while the route that
  // adds one later refuses.
  if (!call.files.has('file')) return undefined
  const upload = call.file('file')
  // The words may stand anywhere in the type, so "image/png" and "application/pdf" pass and
  // "text/plain" does not.
  if (!/image|pdf|doc|msword/.test(upload.type)) refuse(400, 'File not supported')
  return { ref: fileRef(call.world, upload), name: upload.name, type: upload.type }
}

/** What a form lists as "orgs[0]", "orgs[1]" … */
function listed(call: Call, name: (at: number) => string): string[] {
  const found: string[] = []
  // The number found so far is also the next index, so reading stops at the first gap: with
  // entries 0, 1 and 3, only two are returned.
  while (call.field(name(found.length)) !== undefined) found.push(call.note(name(found.length)))
  return found
}

function substitutes(call: Call, schedule: number, at: { index: number; size: number }, text?: string) {
  const { world } = call
  const { tutor } = schedules(world).need(schedule, 'Schedule not found')
  // Only the day matters for the leave check: "2024-03-05T09:30" is cut to "2024-03-05".
  const date = (call.query.get('startTime') ?? refuse(400, 'startTime is required')).slice(0, 10)
  // Leaves out the schedule's own tutor and those on leave that day. Without a search text the
  // rest are all kept.
  const free = people(world).where(
    ({ id, tutorProfile, firstName, lastName, username }) =>
      !!tutorProfile &&
      id !== tutor &&
      !leaves(world).find((leave) => leave.tutor === id && leave.date === date) &&
      (text === undefined || matches(text, firstName, lastName, username)),
  )
  return page(free, at, ({ id: userID }) => {
    // Takes the id out of the contact, as the answer carries it under `userID`.
    const { id: _, ...contact } = viewContact(world, userID)
    return { userID, ...contact }
  })
}

service('classroom-service', {
  'POST /v2/users/:me/enterprise/{enterprise}/calendar': (call) => {
    const { world, user } = call
    const [year, month] = [Number(call.field('year')), Number(call.field('month'))]
    // Splits off the days, which are answered as `events`, from the two weekday fields, which are
    // spread beside the year and month.
    const { days, ...week } = monthOf(year, month, (date, dayOfMonth) => {
      const events = classesFor(world, user.id, date)
      const leave = ownLeave(call, date)
      return {
        dayOfMonth,
        month,
        year,
        events,
        academicEvents: academicEvents(world, date),
        totalEvents: events.length,
        iAmOnLeave: !!leave,
        myLeaveInfo: leave && view(call, leave),
      }
    })
    return { year, month, ...week, events: days }
  },
  'GET /v1/enterprise/{enterprise}/academic-calendar/:year': ({ world }, { year }) => ({
    months: Array.from({ length: 12 }, (_, at) =>
      monthOf(year, at + 1, (date, dayOfMonth) => {
        const events = academicEvents(world, date)
        return { dayOfMonth, month: at + 1, year, events, totalEvents: events.length }
      }),
    ),
  }),
  'POST /v1/enterprise/{enterprise}/calendar/events/day': (call) => {
    const [year, month, day] = ['year', 'month', 'day'].map((name) => Number(call.field(name)))
    return classesFor(call.world, call.user.id, dateOf(year!, month!, day!))
  },

  'GET /v1/enterprise/{enterprise}/staff/exist': (call) => ({ exist: isTeacher(call) }),
  'POST /v1/enterprise/{enterprise}/tutor/leave': (call) => {
    if (!isTeacher(call)) refuse(403, 'Access denied')
    const { world, user } = call
    const date = call.text('date')
    // Comparing the strings compares the days, and leave for today is still accepted.
    if (date < world.time().slice(0, 10)) refuse(400, 'The day has passed')
    if (ownLeave(call, date)) refuse(400, 'You have already announced leave for this day')
    // The schedule fields set the number of entries; subject and substitute are read at the same
    // index. A substitute that is blank or no number becomes undefined.
    const entries = listed(call, (at) => `schedules[${at}].schedule`).map((schedule, at) => ({
      schedule: schedules(world).need(Number(schedule), 'Schedule not found').id,
      subject: call.note(`schedules[${at}].subject`),
      substitute: Number(call.note(`schedules[${at}].substitute`)) || undefined,
    }))
    // The record is completed, file check included, before `add` runs, so a refusal in between
    // stores no leave. `places` holds the enterprise's id and those of organizations in one list.
    const leave = leaves(world).add({
      id: world.newId(),
      tutor: user.id,
      date,
      message: call.note('message'),
      leaveType: call.text('leaveType') === '1' ? 1 : 0,
      file: attached(call),
      places: [
        ...(call.text('announceLeaveInEnterprise') === 'true' ? [enterprise.enterpriseID] : []),
        ...listed(call, (at) => `orgsToAnnounceLeave[${at}]`).map(Number),
      ],
      entries,
    })
    return view(call, leave)
  },
  'POST /v1/enterprise/{enterprise}/tutor/:me/leave': (call) => {
    const leave = ownLeave(call, call.text('date')) ?? refuse(404, 'Leave not found')
    // Replaces an earlier file; if none is sent, the refusal comes before the assignment and the
    // old one stays.
    leave.file = attached(call) ?? refuse(400, 'file is required')
    return view(call, leave)
  },
  'DELETE /v1/tutor/leave/:id': (call, { id }) => {
    const leave = leaves(call.world).need(id, 'Leave not found')
    // Leave can be withdrawn only by the tutor who announced it.
    if (leave.tutor !== call.user.id) refuse(403, 'Access denied')
    leaves(call.world).delete(id)
    return { message: 'Ok' }
  },

  'GET /v1/live-class/schedule/:id/tutor/substitute/:index/:size': (call, { id, ...at }) =>
    substitutes(call, id, at),
  'GET /v1/live-class/schedule/:id/substitute/{text}/:index/:size': (call, { id, text, ...at }) =>
    substitutes(call, id, at, text),
})
