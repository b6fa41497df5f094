/*
 * Records by hand who attended a live class, and lets that record be listed, corrected, rated and
 * printed. A new session goes through `mark`, which checks role, times and students before it
 * stores anything, then tells the classroom and updates the lesson plan. Marking and correcting
 * both end in `tellSession`, so every member receives a view made for them. Times are kept as UTC
 * strings without a zone mark, which is why the code converts with `text` on the way in and adds a
 * "Z" before parsing.
 */
import type { Call } from '../kernel/call'
import { day } from '../kernel/clock'
import { needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import { enterprise } from '../seed/enterprise'
import { sessions, type Session } from '../seed/sessions'
import { heldIn, rangeOf, studentsOf, viewSession } from '../shared/attendance'
import { enterClassroom, membersOf } from '../shared/classroom'
import { cover, tellLessonPlan } from '../shared/lessonPlan'

const teachers = ['ADMIN', 'BROADCASTER']

type At = { id: number; index: number; size: number }
/**
 * Fixes the roles when a route is registered and returns the handler that runs per request.
 * Sessions are viewed as the caller, so one handler can serve both students and staff.
 */
const listed =
  (...roles: string[]) =>
  (call: Call, { id, ...at }: At) => {
    enterClassroom(call, id, ...roles)
    return page(heldIn(call.world, id, rangeOf(call)), at, (session) =>
      viewSession(call.world, session, call.user),
    )
  }

/** Everybody in the classroom hears of a report, each of their own part of it. */
function tellSession(call: Call, session: Session) {
  const classroom = enterClassroom(call, session.classroomID)
  tell(call.world, membersOf(call.world, classroom), 'session-wise-attendance', (viewer) => ({
    report: viewSession(call.world, session, viewer),
    delete: false,
  }))
  // The caller's own view is the answer of the correcting route; `mark` ignores it and returns a
  // message instead.
  return viewSession(call.world, session, call.user)
}

/**
 * Keeps the first 19 characters, so 2024-03-05T09:30:00.000Z becomes 2024-03-05T09:30:00. The
 * fixed shape is what lets start times be compared as plain strings.
 */
const text = (time: Date) => time.toISOString().slice(0, 19)
/**
 * A missing or single value is refused, while an entry that is no number turns into NaN and so
 * matches no student.
 */
const ids = (value: unknown) => (Array.isArray(value) ? value.map(Number) : refuse(400, 'Bad Request'))

const startsAt = ({ world }: Call, classroom: number, startTime: string) =>
  sessions(world).find((session) => session.classroomID === classroom && session.startTime === startTime)

/** What the class has finished counts as covered in the lesson plan. */
function coverTopics(call: Call, id: number, time: string) {
  // A call without topics counts as an empty list, so attendance can be added without touching the
  // lesson plan.
  const topics = (call.field('topics') ?? []) as { id: number; completed?: boolean }[]
  const done = topics.filter(({ completed }) => completed)
  const classroom = enterClassroom(call, id)
  for (const topic of done) cover(call.world, classroom, topic.id, time)
  // One message goes out after the loop, however many topics were covered, and none if nothing was
  // completed.
  if (done.length) tellLessonPlan(call.world, classroom)
}

/**
 * Start and end are both placed on `date`, so a class from 23:30 to 00:30 is refused because its
 * end falls before its start. The checks stand before the store is changed, so a refused call
 * leaves no session behind.
 */
function mark(call: Call, id: number, date: string) {
  enterClassroom(call, id, ...teachers)
  const { world, user } = call
  const [start, end] = ['start', 'end'].map((name) => call.when(`${date}T${call.text(name)}`)) as [Date, Date]
  if (start >= end) refuse(400, 'End time must be a time after the start time')
  const startTime = text(start)
  if (startsAt(call, id, startTime)) {
    refuse(400, "You can't add multiple live class data with same start time")
  }
  const present = ids(call.field('participants'))
  if (present.some((student) => !studentsOf(world, id).includes(student))) refuse(400, 'Student not found')
  // Without a usable tutor id this is NaN or 0. The session then falls to the caller, and the
  // guest tutor's name is read as well.
  const tutor = Number(call.field('tutorID'))
  // Dividing the milliseconds by 1000 stores the duration in seconds: 09:30 to 10:15 gives 2700.
  const session = sessions(world).add({
    id: world.newId(),
    classroomID: id,
    tutor: tutor || user.id,
    guest: tutor ? undefined : call.text('guestTutorName'),
    startTime,
    endTime: text(end),
    duration: (end.getTime() - start.getTime()) / 1000,
    present,
    ratings: [],
    time: world.time(),
    platform: 'Classroom',
    note: call.note('note'),
  })
  tellSession(call, session)
  coverTopics(call, id, startTime)
  return { message: 'Attendance added successfully' }
}

/** The day on the device's calendar. */
const today = (call: Call) =>
  call.world.now().toLocaleDateString('sv-SE', { timeZone: call.headers.get('timezone') ?? 'UTC' })

service('classroom-service', {
  'POST /v1/classroom/:id/attendance/:index/:size': listed('FOLLOWER'),
  'POST /v1/classroom/:id/broadcast/report/:index/:size': listed(...teachers, 'ANALYST'),

  'POST /v1/classroom/:id/broadcast/attendance/status': (call, { id }) => {
    enterClassroom(call, id, ...teachers)
    // Uses the same lookup as `mark`, so true means that adding a session with this start would be
    // refused.
    return { status: !!startsAt(call, id, text(call.when(call.text('start')))) }
  },
  'POST /v1/classroom/:id/live-class/attendance': (call, { id }) => mark(call, id, today(call)),
  'POST /v2/classroom/:id/live-class/attendance': (call, { id }) => {
    const date = call.query.get('date') ?? refuse(400, 'date is required')
    if (!enterprise.features.enableAddingAttendanceOfPreviousDays)
      refuse(400, 'Adding attendance of previous days is not enabled')
    // Both sides are written year-month-day, so comparing strings compares days: "2024-03-10" is
    // after "2024-03-09". Today itself passes.
    if (date > today(call)) refuse(400, 'The day is still to come')
    return mark(call, id, date)
  },

  'PUT /v1/broadcast/:id': (call, { id }) => {
    const { world, user } = call
    const session = sessions(world).need(id, 'Session not found')
    enterClassroom(call, session.classroomID, ...teachers)
    // Without the "Z" the stored time would be read in the server's own zone. A session that has
    // no recording time is counted from its end.
    const recorded = Date.parse(`${session.time ?? session.endTime}Z`)
    if (world.now().getTime() - recorded >= day) refuse(400, 'The attendance can no longer be changed')
    const absent = ids(call.field('absentStudents'))
    const added = call.field('presentStudents') as { studentID: number; start: string; end: string }[]
    const zoned = (clock: string) => text(call.when(`${session.startTime.slice(0, 10)}T${clock}`))
    // Removal comes before addition, so a student named in both lists ends up present. With 1, 2,
    // 3 present, 2 absent and 4 added, the result is 1, 3, 4.
    session.present = [
      ...session.present.filter((student) => !absent.includes(student)),
      ...added.map(({ studentID }) => studentID),
    ]
    // Has to follow the new `present` list, because the earlier stays are filtered by it and those
    // of students now absent drop out.
    session.stays = [
      ...(session.stays ?? []).filter((stay) => session.present.includes(stay.user)),
      ...added.map(({ studentID, start, end }) => ({
        user: studentID,
        startTime: zoned(start),
        endTime: zoned(end),
      })),
    ]
    session.edited = { by: user.id, time: world.time() }
    return tellSession(call, session)
  },
  'GET /v1/broadcast/:id/attendance/pdf': (call, { id }) => {
    const session = sessions(call.world).need(id, 'Session not found')
    enterClassroom(call, session.classroomID, 'FOLLOWER')
    const { participants, startTime } = viewSession(call.world, session, call.user)
    return pdfReport(`Class of ${startTime.slice(0, 10)}`, [participants.length ? 'Present' : 'Absent'])
  },

  'POST /v1/broadcast/:session/rate': (call, { session }) => {
    const { classroomID, ratings } = sessions(call.world).need(session, 'Session not found')
    needRole(call, 'classroom', classroomID, 'FOLLOWER')
    const stars = Number(call.field('stars'))
    // A missing value becomes NaN and is refused, as are 0 and 4.5.
    if (![1, 2, 3, 4, 5].includes(stars)) refuse(400, 'stars has to be from 1 to 5')
    if (ratings.some(({ user }) => user === call.user.id)) refuse(400, 'rating already added')
    // Pushes into the session's own array. A user's first rating stands, since a second one is
    // refused above.
    ratings.push({ user: call.user.id, stars })
    return { message: 'Ok' }
  },
})
