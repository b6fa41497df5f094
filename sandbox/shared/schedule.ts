/*
 * Finds the weekly classes that fall on a date and shows them as they are on it, with the tutor's
 * leave and the substitute worked in. The lists by classroom and by person pick their schedules,
 * keep those of the weekday and pass each one to viewSchedule, which looks up the leave. Going the
 * other way, viewLeave starts from a leave and shows its classes through the same view.
 */
import { members } from '../kernel/members'
import type { World } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { leaves, type Leave } from '../seed/leaves'
import { schedules, type Schedule } from '../seed/schedules'
import { courses } from '../seed/courses'
import { viewPerson } from './people'

/** From 1, a Monday, to 7. */
export const weekday = (date: string) => new Date(`${date}T12:00:00Z`).getUTCDay() || 7

/**
 * The month counts from 1, unlike in Date: 2024, 3, 5 gives "2024-03-05". The padding matters
 * because weekday builds an ISO time from such text.
 */
export const dateOf = (year: number, month: number, day: number) =>
  [year, String(month).padStart(2, '0'), String(day).padStart(2, '0')].join('-')

/**
 * Returns a test, so that it can be handed straight to a filter.
 */
const onDay = (date: string) => (schedule: Schedule) => schedule.daysInWeek.includes(weekday(date))

/** A weekly class as it is on one day. */
export function viewSchedule(world: World, schedule: Schedule, date: string) {
  const { classroomID, tutor, ...fields } = schedule
  const classroom = classrooms(world).get(classroomID)
  const organizationID = classroom && courses(world).get(classroom.courseID)?.organization
  // Takes the entries of the tutor's leaves on this date and finds the one for this class. On a
  // weekday without the class no leave counts.
  const away = leaves(world)
    .where((leave) => leave.tutor === tutor && leave.date === date && onDay(date)(schedule))
    .flatMap(({ entries }) => entries)
    .find((entry) => entry.schedule === schedule.id)
  // The regular tutor stays in the view even when away. A leave without a substitute sets
  // tutorOnLeaveToday but leaves substituteSchedule null.
  return {
    ...fields,
    tutor: viewPerson(world, tutor),
    classroom: classroom && { id: classroom.id, name: classroom.name },
    orgSchedule: organizationID !== undefined,
    organizationID,
    tutorOnLeaveToday: !!away,
    substituteTutorExist: !!away?.substitute,
    substituteSchedule: away?.substitute
      ? { tutor: viewPerson(world, away.substitute), subject: away.subject }
      : null,
  }
}

export const classesOf = (world: World, classroom: number, date: string) =>
  schedules(world)
    .where(({ classroomID }) => classroomID === classroom)
    .filter(onDay(date))
    .map((schedule) => viewSchedule(world, schedule, date))

/** The classes that somebody teaches or attends on a day. */
export const classesFor = (world: World, user: number, date: string) =>
  schedules(world)
    .where(({ classroomID, tutor }) => {
      // A tutor's classes are found without any membership; of the members, only a FOLLOWER counts
      // as attending.
      const role = members(world).get('classroom', classroomID, user)?.role
      return tutor === user || role === 'FOLLOWER'
    })
    .filter(onDay(date))
    .map((schedule) => viewSchedule(world, schedule, date))

export function viewTeacher(world: World, user: number) {
  const { id, ...names } = viewPerson(world, user)
  return { userID: id, ...names }
}

/**
 * The caller supplies the places to choose from. Their ids are compared strictly, so "3" does not
 * match 3.
 */
export function viewLeave(
  world: World,
  leave: Leave,
  places: { id: string | number; [more: string]: unknown }[],
) {
  const { id, message, leaveType, date, file } = leave
  return {
    id,
    message,
    leaveType,
    attachment: file?.ref,
    attachmentType: file?.type,
    attachmentFileName: file?.name,
    tutor: viewTeacher(world, leave.tutor),
    leaveAnnouncedIn: places.filter((place) => leave.places.includes(place.id)),
    schedules: leave.entries.flatMap((entry) => {
      // A schedule may have been removed, or moved to another weekday, since the leave was
      // entered; such an entry is left out.
      const schedule = schedules(world).get(entry.schedule)
      if (!schedule || !onDay(date)(schedule)) return []
      return [
        {
          schedule: viewSchedule(world, schedule, date),
          substitute: entry.substitute ? viewTeacher(world, entry.substitute) : null,
          substituteSubject: entry.subject,
        },
      ]
    }),
  }
}
