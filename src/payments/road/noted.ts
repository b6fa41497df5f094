import { CourseRole } from '@/core/common/enums'
import { onRecord } from '@/core/kept/cache'
import { errand } from '@/core/services/outbox'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { boughtOf, isPaidSince } from './settle'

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
  /** The provider has the money. */
  isPaid?: boolean
}

export const isWithin = (time: number, noted: Noted) => Math.abs(Date.now() - noted.time) < time

const isShown = ({ modules, before }: Noted, course: CourseRecord): boolean => {
  if (!modules?.length) return isPaidSince(before, course)
  const bought = course.learningPath ? boughtOf(course.learningPath) : []
  return modules.every((id) => bought.includes(id))
}

/** What is noted of each course until it shows that. `look` asks for each from the next start on. */
export function notebook<N extends Noted>(kind: string, look?: (noted: N) => Promise<void>) {
  // What no course shows after a day was given back, or never arrived. Earlier versions of the app noted one alone.
  const current = (noted: readonly N[] | N = []) =>
    ([noted].flat() as N[]).filter((one) => isWithin(24 * 3_600_000, one))
  const notes = errand<readonly N[] | N, void>(kind, {
    secret: true,
    async send(noted) {
      const left = current(noted)
      for (const one of left) await look?.(one)
      if (left.length) throw { status: 503 }
    },
  })
  const of = (course: Id) => current(notes.waiting(course))
  const change = (course: Id, edit: (noted: N[]) => N[]) => notes.keep(course, edit(of(course)))
  // Whoever has read the course: its student may leave it, and buy it again.
  onRecord('course', (course) => {
    const isLeft = (one: N) => !isShown(one, course)
    if (!of(course.id).every(isLeft)) void change(course.id, (noted) => noted.filter(isLeft))
  })
  return { of, change }
}

/** Whether it may have paid some of what is wanted. */
export const concerns = ({ modules = [] }: Noted, wanted: readonly Id[]): boolean =>
  !modules.length || !wanted.length || modules.some((id) => wanted.includes(id))

/**
 * Whether it has paid some of an order, once its money was taken. Who joins pays once, whatever the price; a student may
 * owe the rest of an earlier fee besides, which changes nothing of the course.
 */
export const covers = ({ modules, order }: Noted, course: CourseRecord, wanted: string): boolean =>
  !!modules?.length || !order || order === wanted || course.role === CourseRole.GUEST
