/*
 * Turns held sessions into attendance reports. `rangeOf` reads the period from the request,
 * `heldIn` picks a classroom's sessions that start within it, and `entryOf` counts them for one
 * student; `viewSession` instead reports a single session, cut to what the viewer may see. Stored
 * times carry no zone and are read as UTC by adding a Z, while the zone of the caller matters only
 * when `entryOf` assigns a session to a day. Sorting and reversing work on copies, so the stored
 * sessions stay as they are.
 */
import type { Call } from '../kernel/call'
import { members } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import type { World } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { people, type Person } from '../seed/people'
import { sessions, type Session } from '../seed/sessions'
import { viewPerson } from './people'

export interface Range {
  start: Date
  /** The midnight after the last day. */
  end: Date
  timeZone: string
}

/** A month or two days, named by the address or by the body. */
export function rangeOf(call: Call): Range {
  // The address wins over the body, even with an empty value, since `??` passes on only for null
  // and undefined.
  const part = (name: string) => call.query.get(name) ?? call.note(name)
  const month = Number(part('month'))
  const year = Number(part('year'))
  const timeZone = call.headers.get('timezone') ?? 'UTC'
  const from = (y: number, m: number) => call.when(`${y}-${String(m).padStart(2, '0')}-01`)
  if (month && year)
    return { start: from(year, month), end: month < 12 ? from(year, month + 1) : from(year + 1, 1), timeZone }
  const end = call.when(part('endDate').slice(0, 10))
  // `heldIn` leaves out the end itself, so the last day counts in full only after this step. Month
  // ends roll over by themselves: the 31st becomes the 1st.
  end.setUTCDate(end.getUTCDate() + 1)
  const start = call.when(part('startDate').slice(0, 10))
  // The last hours of the 90th day still belong to it.
  if (end.getTime() - start.getTime() > 92 * 86_400_000) refuse(400, 'Maximum time period should be 90 days')
  return { start, end, timeZone }
}

/** What was held in a classroom, the newest first. */
export const heldIn = (world: World, classroom: number, { start, end }: Range) =>
  sessions(world)
    .where(({ classroomID, startTime }) => {
      // Without the Z the time would be read in the zone of the machine, and sessions near
      // midnight could fall out of the range.
      const time = new Date(`${startTime}Z`)
      return classroomID === classroom && time >= start && time < end
    })
    .toSorted((a, b) => b.startTime.localeCompare(a.startTime))

/**
 * Archived students drop out here, so they are not listed as absent; `viewSession` adds back those
 * who were present.
 */
export const studentsOf = (world: World, classroom: number) =>
  members(world)
    .in('classroom', classroom)
    .filter(({ role, archive }) => role === 'FOLLOWER' && !archive)
    .map(({ user }) => user)

function namesOf(world: World, user: number) {
  const { firstName, lastName } = viewPerson(world, user)
  return { firstName, lastName, regNo: people(world).get(user)?.regNo }
}

const seconds = (start: string, end: string) => (Date.parse(`${end}Z`) - Date.parse(`${start}Z`)) / 1000

/** When somebody was there: a lost connection parts some visits in two. */
function logsOf({ id, startTime, endTime, stays, platform }: Session, user: number) {
  const stay = stays?.find((one) => one.user === user) ?? { startTime, endTime }
  const whole = seconds(stay.startTime, stay.endTime)
  // Depends on ids alone, so a report looks the same each time. User 108 in session 30012 gives
  // 30120, divisible by 5: a visit of 3600 seconds becomes 1200 and 2100, with 300 lost between.
  // The minimum of 1800 keeps the second part, which begins at 1500, from ending before it starts.
  const isCut = platform !== 'Classroom' && (user + id) % 5 === 0 && whole > 1800
  const at = (after: number) =>
    new Date(Date.parse(`${stay.startTime}Z`) + after * 1000).toISOString().slice(0, 19)
  const parts = isCut
    ? [
        [stay.startTime, at(1200)],
        [at(1500), stay.endTime],
      ]
    : [[stay.startTime, stay.endTime]]
  return parts.map(([from = '', to = '']) => ({ startTime: from, endTime: to, duration: seconds(from, to) }))
}

/** The report of a class: students see only whether they were there themselves. */
export function viewSession(world: World, session: Session, viewer: Person) {
  const { id, classroomID, tutor, guest, startTime, endTime, duration, present, ratings, edited } = session
  const role = members(world).get('classroom', classroomID, viewer.id)?.role
  const students = studentsOf(world, classroomID)
  // Participants and absentees are both drawn from this list, so nobody appears in both. The set
  // keeps a present student from being listed twice.
  const seen = role === 'FOLLOWER' ? [viewer.id] : [...new Set([...students, ...present])]
  const pay = classrooms(world).get(classroomID)?.tutorPaymentPerClass ?? 0
  const host = guest ? { firstName: guest, lastName: '' } : viewPerson(world, tutor)
  // Settled by the id: 30002 is 7 × 4286, so that class pays 0. The extra payment follows a rule
  // of its own.
  const isFree = id % 7 === 0
  return {
    id,
    channelID: classroomID,
    startTime,
    endTime,
    time: session.time ?? endTime,
    duration,
    platform: session.platform ?? 'Browser',
    broadcasterID: tutor,
    broadcasterFName: host.firstName,
    broadcasterLName: host.lastName,
    participants: seen
      .filter((user) => present.includes(user))
      .map((user) => {
        const logs = logsOf(session, user)
        return {
          participantID: user,
          ...namesOf(world, user),
          stars: ratings.find((rating) => rating.user === user)?.stars ?? 0,
          log: { duration: logs.reduce((sum, log) => sum + log.duration, 0), logs },
        }
      }),
    absentees: seen
      .filter((user) => !present.includes(user))
      .map((user) => ({ studentID: user, ...namesOf(world, user) })),
    ...(role === 'FOLLOWER'
      ? {}
      : {
          amountPayable: isFree ? 0 : pay,
          extraPaymentForSpecialClass: pay && id % 5 === 0 ? 250 : 0,
          currency: 'INR',
          noPayment: isFree,
        }),
    stars: ratings.length ? ratings.reduce((sum, { stars }) => sum + stars, 0) / ratings.length : 0,
    totalRatings: ratings.length,
    note: session.note ?? '',
    ...(edited && { lastEditPerson: namesOf(world, edited.by), lastEditedTime: edited.time }),
  }
}

/**
 * A percentage with one decimal: 2 of 3 gives 667 / 10 = 66.7. An empty period gives 0, not NaN.
 */
const share = (part: number, whole: number) => (whole ? Math.round((part / whole) * 1000) / 10 : 0)

/** One student in one classroom over a period, counted in days or in sessions. */
export function entryOf(world: World, classroom: number, user: number, range: Range, isBySession: boolean) {
  // Oldest first, an order that the map of days below keeps.
  const held = heldIn(world, classroom, range).toReversed()
  const about = { userID: user, ...namesOf(world, user), name: classrooms(world).get(classroom)?.name }
  if (isBySession) {
    const marks = held.map(({ startTime, endTime, present }) => ({
      startDate: startTime,
      endDate: endTime,
      present: present.includes(user),
    }))
    const there = marks.filter(({ present }) => present).length
    return {
      ...about,
      totalSessions: marks.length,
      noOfSessionsPresent: there,
      percentage: share(there, marks.length),
      sessions: marks,
    }
  }
  const days = new Map<string, boolean>()
  for (const { startTime, present } of held) {
    // The Swedish format yields year-month-day, which the day field needs. A class at 20:00 UTC
    // counts for the next day in India.
    const day = new Date(`${startTime}Z`).toLocaleDateString('sv-SE', { timeZone: range.timeZone })
    // One attended class is enough for the day, and a later missed one does not take it back.
    days.set(day, days.get(day) || present.includes(user))
  }
  const there = [...days.values()].filter(Boolean).length
  return {
    ...about,
    totalWorkingDays: days.size,
    noOfDaysPresent: there,
    percentage: share(there, days.size),
    days: [...days].map(([day, present]) => ({ day: `${day}T00:00:00`, present })),
  }
}
export type Entry = ReturnType<typeof entryOf>
