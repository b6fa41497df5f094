import { CourseRole } from '@/core/common/enums'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { isPaidSince } from './settle'

/** A payment that the payer was asked for: the next press pays with the same one, which takes money once at most. */
export interface Noted {
  /** The modules that it pays; none for a fee. */
  modules?: readonly Id[]
  /** All that was ordered, and for how much. */
  order?: string
  /** What the course showed before. */
  before: string
  /** When money was last asked for. */
  time: number
}

export const isWithin = (time: number, noted: Noted) => Math.abs(Date.now() - noted.time) < time

/** What no course shows after a day was given back, or never arrived. */
export const isCurrent = (noted: Noted) => isWithin(24 * 3_600_000, noted)

/** Whether it may have paid some of what is wanted, unless the payer has seen that it did, and buys more. */
export const concerns = (
  { modules = [], before }: Noted,
  course: CourseRecord,
  wanted: readonly Id[],
): boolean =>
  modules.length && wanted.length ? modules.some((id) => wanted.includes(id)) : !isPaidSince(before, course)

/**
 * Whether it has paid some of an order, once its money was taken. Who joins pays once, whatever the price; a student may
 * owe the rest of an earlier fee besides, which changes nothing of the course.
 */
export const covers = ({ modules, order }: Noted, course: CourseRecord, wanted: string): boolean =>
  !!modules?.length || !order || order === wanted || course.role === CourseRole.GUEST
