import { addDays } from 'date-fns/addDays'
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays'
import { startOfWeek } from 'date-fns/startOfWeek'
import type { TimetableDayRecord } from '@/records/calendar'
import type { ScheduleRecord } from '@/records/work'

const dayLength = 24 * 60

/** A class in one column of the week; one that runs past midnight has a piece in each. */
export interface Piece {
  schedule: ScheduleRecord
  /** From 0, the week's first day. */
  column: number
  /** In minutes from midnight. */
  from: number
  to: number
}

/** Classes at the same time stand side by side, each in a lane of its own. */
export interface Box extends Piece {
  lane: number
  lanes: number
}

/** The Sunday with which this week begins. */
export const thisWeek = () => startOfWeek(new Date())
export const weekAfter = (start: Date, steps: number) => addDays(start, steps * 7)

const minutesOf = (clock = '') => {
  const [hours = 0, minutes = 0] = clock.split(':').map(Number)
  return hours * 60 + minutes
}

/** When a piece's class begins, on whichever day. */
export const beginOf = ({ schedule }: Piece) => minutesOf(schedule.start)

export function piecesOf(days: readonly TimetableDayRecord[], start: Date): Piece[] {
  return days.flatMap(({ year, month, dayOfMonth, events = [] }) => {
    const column = differenceInCalendarDays(new Date(year, month - 1, dayOfMonth), start)
    return events.flatMap((schedule) => {
      const [from, to] = [minutesOf(schedule.start), minutesOf(schedule.end)]
      if (to > from) return [{ schedule, column, from, to }]
      const evening = { schedule, column, from, to: dayLength }
      return to > 0 ? [evening, { schedule, column: column + 1, from: 0, to }] : [evening]
    })
  })
}

/** The pieces of one column, in as many lanes as classes overlap. */
export function boxesOf(pieces: readonly Piece[]): Box[] {
  const boxes: Box[] = []
  let group: Box[] = []
  let ends: number[] = []
  const close = () => {
    for (const box of group) box.lanes = ends.length
    boxes.push(...group)
  }
  for (const piece of [...pieces].sort((a, b) => a.from - b.from)) {
    if (group.length && ends.every((end) => end <= piece.from)) {
      close()
      group = []
      ends = []
    }
    const free = ends.findIndex((end) => end <= piece.from)
    const lane = free < 0 ? ends.length : free
    ends[lane] = piece.to
    group.push({ ...piece, lane, lanes: 1 })
  }
  close()
  return boxes
}
